import type { CSSProperties, ReactNode } from 'react'

interface TaggedRichTextProps {
  text: string
  /** Additional style for texts in `<b>`. */
  boldStyle?: CSSProperties
}

/** Renders the HTML tags <b>, <i> and <br> of a text from the backend. Other tags are shown as text. */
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

/** Removes the HTML tags from a text, for accessible names. */
export const withoutTags = (text: string) => text.replace(/<\/?[bi]>/g, '').replaceAll('<br>', ' ')
