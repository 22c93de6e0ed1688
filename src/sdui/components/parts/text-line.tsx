import { fitOneLine } from '../../../design-system/text/fit-one-line'
import { TaggedRichText } from '../../../design-system/text/tagged-rich-text'
import { type SduiColor, sduiColor } from '../tokens/sdui-color'
import type { SduiTextStyle } from '../tokens/sdui-text-style'
import { textClass } from '../tokens/text-class'
import styles from './text-line.module.css'

/**
 * Returns a function that renders a text from the backend. Its style comes from attributes such as "title_text_color".
 *
 *     const title = textLine('title_text', { style: 'caption2' })
 *     …
 *     {title(attributes, { html: attributes.use_title_html_text })}
 */
export function textLine<Name extends string>(name: Name, { style, color, ellipsis }: Fallbacks = {}) {
  const key = (suffix: string) => `${name}_${suffix}`
  const [styleKey, colorKey, alignKey] = [key('style'), key('color'), key('align')]
  const [overflowKey, boldColorKey] = [key('overflow'), key('bold_color')]

  return (attributes: TextAttributes<Name>, { html = false, maxLines, text: customText }: Options = {}) => {
    // Cast to read the attributes by computed keys.
    const values = attributes as Readonly<Record<string, string | undefined>>
    const text = customText ?? values[name]
    if (!text) return undefined

    const align = alignments[values[alignKey] ?? '']
    const isOneLine = !maxLines && (ellipsis ?? (values[overflowKey] ?? 'visible') !== 'visible')
    const isAmount = isOneLine && amountPattern.test(text)
    let classes = textClass(values[styleKey], values[colorKey], style, color)
    if (align) classes += ` ${align}`
    if (maxLines) classes += ` ${styles.clamped}`
    else if (isOneLine) classes += ` ${isAmount ? styles.amount : styles.ellipsis}`

    if (isAmount) {
      return (
        <span className={classes} style={fitOneLine(text)}>
          <span>{text}</span>
        </span>
      )
    }

    return (
      <span className={classes} style={maxLines ? { WebkitLineClamp: maxLines } : undefined}>
        {html ? (
          <TaggedRichText
            text={maxLines || isOneLine ? text.replaceAll(lineBreak, ' ') : text}
            boldStyle={boldColorKey in values ? { color: sduiColor(values[boldColorKey], 'grayContentA') } : undefined}
          />
        ) : (
          text
        )}
      </span>
    )
  }
}

const lineBreak = /<br>|\n/g
/** Matches texts such as "$5", "-$1,234.50" and "R$ 12.345,67". */
const amountPattern = /^\D{1,4}\d[\d.,]*$/

interface Fallbacks {
  /** Used if the backend sends no style, or an unknown one. */
  readonly style?: SduiTextStyle
  readonly color?: SduiColor
  /** Truncates the text after one line. By default, the backend decides. */
  readonly ellipsis?: boolean
}

interface Options {
  /** Replaces the text of the attribute. */
  readonly text?: string
  /** Renders the tags <b> and <br> in the text. */
  readonly html?: boolean
  readonly maxLines?: number
}

type TextAttributes<Name extends string> = { readonly [K in Name]?: string } & {
  readonly [K in `${Name}_${'style' | 'color' | 'align' | 'overflow' | 'bold_color'}`]?: string
}

const alignments: Readonly<Record<string, string | undefined>> = { center: styles.center, end: styles.end }
