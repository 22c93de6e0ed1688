import { isSduiColor, type SduiColor, sduiColor, sduiColors } from './sdui-color'
import { isSduiTextStyle, type SduiTextStyle, sduiTextStyle, sduiTextStyles } from './sdui-text-style'

/** Returns the CSS classes for a text style and a color from the backend. With inline styles, long pages would render much slower. */
export function textClass(
  style: string | undefined,
  color: string | undefined,
  fallbackStyle: SduiTextStyle = 'display1',
  fallbackColor: SduiColor = 'grayContentA',
) {
  const styleName = isSduiTextStyle(style) ? style : fallbackStyle
  const colorName = isSduiColor(color) ? color : fallbackColor
  const classesByColor = cache[styleName] ?? {}
  cache[styleName] = classesByColor
  classesByColor[colorName] ??= `text-${styleName} ink-${colorName}`
  return classesByColor[colorName]
}
/** Caches the class names, because browsers process the same string faster than an equal new one. */
const cache: { [Style in SduiTextStyle]?: { [Color in SduiColor]?: string } } = {}

const getKeys = <Table extends object>(table: Table) => Object.keys(table) as (keyof Table)[] // the tables have no other keys

const rules = [
  ...getKeys(sduiColors).map(token => `.ink-${token} { color: ${sduiColor(token)} }`),
  ...getKeys(sduiTextStyles).map(
    token =>
      `.text-${token} { font: ${sduiTextStyle(token)}; ${sduiTextStyles[token].endsWith('Spaced') ? 'letter-spacing: 0.75rem' : ''} }`,
  ),
]
const sheet = new CSSStyleSheet()
sheet.replaceSync(rules.join('\n'))
document.adoptedStyleSheets.push(sheet)
