import { textClass } from '../../tokens/text-class'
import type { RichTextSpan } from './cell-component'

interface Props {
  readonly spans: readonly RichTextSpan[]
  readonly align: string | undefined
}

/** A title in pieces, each with its own style. */
export const RichTitle = ({ spans, align }: Props) => (
  <span style={align === 'center' || align === 'end' ? { textAlign: align } : undefined}>{spans.map(piece)}</span>
)

const piece = ({ text, text_style, text_color, is_underline }: RichTextSpan, place: number) => (
  <span
    key={place}
    className={textClass(text_style, text_color, 'caption2')}
    style={is_underline ? { textDecoration: 'underline' } : undefined}
  >
    {text}
  </span>
)
