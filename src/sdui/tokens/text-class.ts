import { isSduiColor, type SduiColor, sduiColor, sduiColors } from './sdui-color'
import { isSduiTextStyle, type SduiTextStyle, sduiTextStyle, sduiTextStyles } from './sdui-text-style'

/**
 * The classes that give a text the style and colour that the server names. Written into each element instead, they would
 * double what a long page costs.
 */
export function textClass(
  style: string | undefined,
  color: string | undefined,
  fallbackStyle: SduiTextStyle = 'display1',
  fallbackColor: SduiColor = 'grayContentA',
) {
  const text = isSduiTextStyle(style) ? style : fallbackStyle
  const ink = isSduiColor(color) ? color : fallbackColor
  const inks = known[text] ?? {}
  known[text] = inks
  inks[ink] ??= `text-${text} ink-${ink}`
  return inks[ink]
}
/** Browsers take over a text that they have seen before faster than an equal one. */
const known: { [Style in SduiTextStyle]?: { [Color in SduiColor]?: string } } = {}

const tokensOf = <Table extends object>(table: Table) => Object.keys(table) as (keyof Table)[] // a table has no other keys

const rules = [
  ...tokensOf(sduiColors).map(token => `.ink-${token} { color: ${sduiColor(token)} }`),
  ...tokensOf(sduiTextStyles).map(
    token =>
      `.text-${token} { font: ${sduiTextStyle(token)}; ${sduiTextStyles[token].endsWith('Spaced') ? 'letter-spacing: 0.75rem' : ''} }`,
  ),
]
const sheet = new CSSStyleSheet()
sheet.replaceSync(rules.join('\n'))
document.adoptedStyleSheets.push(sheet)
