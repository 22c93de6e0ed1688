import { TaggedRichText } from '../design-system/text/tagged-rich-text'
import styles from './text-line.module.css'
import { type SduiColor, sduiColor } from './tokens/sdui-color'
import type { SduiTextStyle } from './tokens/sdui-text-style'
import { textClass } from './tokens/text-class'

/**
 * Draws a text attribute with the attributes that go with it: "title_text", "title_text_style", "title_text_color" and so
 * on. Without a text it draws nothing.
 *
 *     const title = textLine('title_text', { style: 'caption2' })
 *     …
 *     {title(attributes, { tagged: attributes.use_title_html_text })}
 */
export function textLine<Name extends string>(name: Name, { style, color, ellipsis = false }: Fallbacks = {}) {
  const key = (suffix: string) => `${name}_${suffix}`
  const [styleKey, colorKey, alignKey] = [key('style'), key('color'), key('align')]
  const [overflowKey, boldColorKey] = [key('overflow'), key('bold_color')]

  return (attributes: TextAttributes<Name>, { tagged = false, maxLines, text: given }: Options = {}) => {
    // The keys above are those that the type names.
    const values = attributes as Readonly<Record<string, string | undefined>>
    const text = given ?? values[name]
    if (!text) return undefined

    const align = alignments[values[alignKey] ?? '']
    const overflow = values[overflowKey]
    let classes = textClass(values[styleKey], values[colorKey], style, color)
    if (align) classes += ` ${align}`
    if (maxLines) classes += ` ${styles.clamped}`
    else if (ellipsis || (overflow !== undefined && overflow !== 'visible')) classes += ` ${styles.ellipsis}`

    return (
      <span className={classes} style={maxLines ? { WebkitLineClamp: maxLines } : undefined}>
        {tagged ? (
          <TaggedRichText
            text={text}
            boldStyle={boldColorKey in values ? { color: sduiColor(values[boldColorKey], 'grayContentA') } : undefined}
          />
        ) : (
          text
        )}
      </span>
    )
  }
}

interface Fallbacks {
  /** Where the server names none, or an unknown one. */
  readonly style?: SduiTextStyle
  readonly color?: SduiColor
  /** One line, whatever the attributes say. */
  readonly ellipsis?: boolean
}

interface Options {
  /** In place of the attribute's own. */
  readonly text?: string
  /** The text may hold <b> and <br>. */
  readonly tagged?: boolean
  readonly maxLines?: number
}

type TextAttributes<Name extends string> = { readonly [K in Name]?: string } & {
  readonly [K in `${Name}_${'style' | 'color' | 'align' | 'overflow' | 'bold_color'}`]?: string
}

const alignments: Readonly<Record<string, string | undefined>> = { center: styles.center, end: styles.end }
