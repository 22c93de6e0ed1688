import type { ComponentStyle } from './component-style'

/** Returns the style variant that the backend has selected. Throws if it is unknown and there is no default. */
export function getSduiStyle<Variant>(
  variants: Readonly<Record<string, Variant>>,
  style: ComponentStyle | undefined,
  defaultName?: string,
): Variant {
  const name = style && Object.hasOwn(variants, style.name) ? style.name : defaultName
  const variant = name === undefined ? undefined : variants[name]
  if (variant === undefined) throw new Error(`No element: there is no style "${style?.name ?? null}"`)
  return variant
}
