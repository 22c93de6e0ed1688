import type { ComponentStyle } from '../components/component-style'

/**
 * The look that a component's style names, out of those that its widget has. Without a default, an unknown name fails the
 * widget.
 */
export function sduiStyleOf<Look>(
  looks: Readonly<Record<string, Look>>,
  style: ComponentStyle | undefined,
  defaultName?: string,
): Look {
  const name = style && Object.hasOwn(looks, style.name) ? style.name : defaultName
  const look = name === undefined ? undefined : looks[name]
  if (look === undefined) throw new Error(`No element: there is no style "${style?.name ?? null}"`)
  return look
}
