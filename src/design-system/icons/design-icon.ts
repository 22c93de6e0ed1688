import { filledIconNames, type IconName, outlineIconNames } from './icon-names'

/** A glyph of an icon font. */
type DsIconData = { codePoint: number; font: IconFont; name: IconName }
type IconFont = 'FilledIcons' | 'OutlineIcons'

/** Finds an icon by name. If a name exists as an outline icon and a filled icon, returns the outline icon. */
export function designIconByName(name: IconName): DsIconData
export function designIconByName(name: string): DsIconData | undefined
export function designIconByName(name: string) {
  return icons.get(name)
}

/** Validates an icon name from the backend, and returns the fallback if the name is unknown. */
export const toIconName = (name: string | undefined, fallback: IconName): IconName =>
  (name && designIconByName(name)?.name) || fallback

/** The code point of the first icon in each font. */
const firstCodePoint = 0xf101

const icons = new Map<string, DsIconData>([
  ...glyphs('FilledIcons', filledIconNames),
  ...glyphs('OutlineIcons', outlineIconNames),
])

function glyphs(font: IconFont, names: readonly IconName[]) {
  return names.map((name, index) => [name, { codePoint: firstCodePoint + index, font, name }] as const)
}
