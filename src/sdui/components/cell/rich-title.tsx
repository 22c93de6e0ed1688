import { textClass } from '../tokens/text-class'
import type { RichTextSpan } from './cell-component'

interface Props {
  readonly spans: readonly RichTextSpan[]
  readonly align: string | undefined
}

/** A title whose parts have different styles. */
export const RichTitle = ({ spans, align }: Props) => (
  <span style={align === 'center' || align === 'end' ? { textAlign: align } : undefined}>{spans.map(renderSpan)}</span>
)

const renderSpan = ({ text, text_style, text_color, is_underline }: RichTextSpan, index: number) => (
  <span
    key={index}
    className={textClass(text_style, text_color, 'caption2')}
    style={is_underline ? { textDecoration: 'underline' } : undefined}
  >
    {text}
  </span>
)
