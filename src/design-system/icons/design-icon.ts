import { filledIconNames, type IconName, outlineIconNames } from './icon-names'

/** A glyph of an icon font. */
type DsIconData = { codePoint: number; font: IconFont; name: IconName }
type IconFont = 'FilledIcons' | 'OutlineIcons'

/** Finds an icon by name. If both fonts have the name, returns the outline icon. */
export function designIconByName(name: IconName): DsIconData
export function designIconByName(name: string): DsIconData | undefined
export function designIconByName(name: string) {
  return icons.get(name)
}

/** Returns the name if an icon with this name exists, and otherwise the fallback. For names from the backend. */
export const toIconName = (name: string | undefined, fallback: IconName): IconName =>
  (name && designIconByName(name)?.name) || fallback

/** Both icon fonts start with this code point. Their icons follow in the order of the names. */
const firstCodePoint = 0xf101

const icons = new Map<string, DsIconData>([
  ...glyphs('FilledIcons', filledIconNames),
  ...glyphs('OutlineIcons', outlineIconNames),
])

function glyphs(font: IconFont, names: readonly IconName[]) {
  return names.map((name, index) => [name, { codePoint: firstCodePoint + index, font, name }] as const)
}
