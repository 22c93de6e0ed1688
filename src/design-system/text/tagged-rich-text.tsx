import type { CSSProperties, ReactNode } from 'react'

interface TaggedRichTextProps {
  text: string
  /** For what stands between `<b>` and `</b>`, if it differs in more than weight. */
  boldStyle?: CSSProperties
}

/**
 * The markup that texts of the copies service and the backend may carry: <b>, <i> and <br>. Everything else, also a tag
 * without its partner, is text.
 */
export function TaggedRichText({ text, boldStyle }: TaggedRichTextProps): ReactNode {
  const nodes: ReactNode[] = []
  let end = 0
  for (const { 0: match, 1: tag, 2: inside, index } of text.matchAll(markup)) {
    nodes.push(text.slice(end, index))
    end = index + match.length
    const content = inside && <TaggedRichText text={inside} boldStyle={boldStyle} />
    nodes.push(
      tag === 'b' ? (
        <b key={index} style={boldStyle}>
          {content}
        </b>
      ) : tag === 'i' ? (
        <i key={index}>{content}</i>
      ) : (
        <br key={index} />
      ),
    )
  }
  return [...nodes, text.slice(end)]
}

const markup = /<([bi])>(.*?)<\/\1>|<br>|\n/gs

/** The same as mere words: for a name that only screen readers hear. */
export const withoutTags = (text: string) => text.replace(/<\/?[bi]>/g, '').replaceAll('<br>', ' ')
