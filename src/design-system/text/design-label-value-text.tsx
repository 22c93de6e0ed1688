import styles from './design-label-value-text.module.css'
import { TaggedRichText } from './tagged-rich-text'

interface DesignLabelValueTextProps {
  text: string
  /** Text styles, `var(--text14Regular)`. */
  font: string
  boldFont: string
}

/** A centred text in two sizes, which both shrink until it fits in three lines. */
export const DesignLabelValueText = ({ text, font, boldFont }: DesignLabelValueTextProps) => (
  <p key={text} ref={shrinkToFit} className={styles.text} style={{ font }}>
    <TaggedRichText text={text} boldStyle={{ font: boldFont }} />
  </p>
)

const leastSize = 6
const mostLines = 3

function shrinkToFit(text: HTMLElement | null) {
  if (!text) return
  let width = 0
  const shrink = () => {
    text.style.zoom = '1'
    const sizes = [text, ...text.querySelectorAll('b')].map(part => Number.parseFloat(getComputedStyle(part).fontSize))
    const largest = Math.max(...sizes)
    for (let size = largest; size > leastSize && linesOf(text) > mostLines; size -= 0.5) {
      text.style.zoom = `${(size - 0.5) / largest}`
    }
    width = text.offsetWidth
  }

  shrink()
  const resized = new ResizeObserver(() => text.offsetWidth !== width && shrink())
  resized.observe(text)
  // Until the font is there, the text is measured in another.
  document.fonts.addEventListener('loadingdone', shrink)
  return () => {
    resized.disconnect()
    document.fonts.removeEventListener('loadingdone', shrink)
  }
}

/** Counted, because large words stand out of their line: by its height, a text that fits may seem not to. */
function linesOf(text: HTMLElement) {
  const content = document.createRange()
  content.selectNodeContents(text)
  let lines = 0
  let end = -Infinity
  for (const { top, bottom } of content.getClientRects()) {
    if ((top + bottom) / 2 > end) lines++
    end = Math.max(end, bottom)
  }
  return lines
}
