import { filledIconNames, type IconName, outlineIconNames } from './icon-names'

/** One glyph of an icon font. */
type DsIconData = { codePoint: number; font: IconFont; name: IconName }
type IconFont = 'FilledIcons' | 'OutlineIcons'

/** The icon of that name. Where both fonts have the name, the outline one. */
export function designIconByName(name: IconName): DsIconData
export function designIconByName(name: string): DsIconData | undefined
export function designIconByName(name: string) {
  return icons.get(name)
}

/** The icon that a server names, or another where there is none of that name. */
export const iconNamed = (name: string | undefined, otherwise: IconName): IconName =>
  (name && designIconByName(name)?.name) || otherwise

const icons = new Map<string, DsIconData>([
  ...glyphs('FilledIcons', filledIconNames),
  ...glyphs('OutlineIcons', outlineIconNames),
])

function glyphs(font: IconFont, names: readonly IconName[]) {
  return names.map((name, index) => [name, { codePoint: 0xf101 + index, font, name }] as const)
}
