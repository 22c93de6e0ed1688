import type { CSSProperties } from 'react'

const sides = { top: 'BlockStart', right: 'InlineEnd', bottom: 'BlockEnd', left: 'InlineStart' } as const
type Side = keyof typeof sides

/** Converts attributes such as "left_margin" to CSS. */
export function spacingStyle<Kind extends 'margin' | 'padding'>(
  kind: Kind,
  attributes: { readonly [K in `${Side}_${Kind}`]?: number },
  fallback: { readonly [K in Side]?: number } = {},
): CSSProperties | undefined {
  const values = attributes as Readonly<Record<string, number | undefined>> // to read it with computed keys
  let style: CSSProperties | undefined
  for (const side of Object.keys(sides) as Side[]) {
    const space = values[`${side}_${kind}`] ?? fallback[side] ?? 0
    if (space !== 0) style = { ...style, [kind + sides[side]]: space }
  }
  return style
}

/** Converts attributes such as "left_margin" to the padding of a `ListItem`. */
export function itemPadding<Kind extends 'margin' | 'padding'>(
  kind: Kind,
  attributes: { readonly [K in `${Side}_${Kind}`]?: number },
) {
  const space = (side: Side) => `${attributes[`${side}_${kind}`] ?? 0}px`
  return {
    paddingBlock: `${space('top')} ${space('bottom')}`,
    paddingInline: `${space('left')} ${space('right')}`,
  }
}

export const marginStyle = ({
  horizontal_margin = 0,
  vertical_margin = 0,
}: MarginAttributes): CSSProperties | undefined =>
  horizontal_margin || vertical_margin ? { marginInline: horizontal_margin, marginBlock: vertical_margin } : undefined

interface MarginAttributes {
  readonly horizontal_margin?: number
  readonly vertical_margin?: number
}
