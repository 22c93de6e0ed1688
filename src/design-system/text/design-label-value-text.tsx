import styles from './design-label-value-text.module.css'
import { TaggedRichText } from './tagged-rich-text'

interface DesignLabelValueTextProps {
  text: string
  /** A font token, such as `var(--text14Regular)`. */
  font: string
  boldFont: string
}

/** A label with a bold value. The font size shrinks until the text fits on three lines. */
export const DesignLabelValueText = ({ text, font, boldFont }: DesignLabelValueTextProps) => (
  <p key={text} ref={shrinkToFit} className={styles.text} style={{ font }}>
    <TaggedRichText text={text} boldStyle={{ font: boldFont }} />
  </p>
)

const minFontSize = 6
const maxLines = 3

function shrinkToFit(text: HTMLElement | null) {
  if (!text) return
  let measuredWidth = 0
  const shrink = () => {
    text.style.zoom = '1'
    const sizes = [text, ...text.querySelectorAll('b')].map(element =>
      Number.parseFloat(getComputedStyle(element).fontSize),
    )
    const largest = Math.max(...sizes)
    for (let size = largest; size > minFontSize && countLines(text) > maxLines; size -= 0.5) {
      text.style.zoom = `${(size - 0.5) / largest}`
    }
    measuredWidth = text.offsetWidth
  }

  shrink()
  const resizeObserver = new ResizeObserver(() => text.offsetWidth !== measuredWidth && shrink())
  resizeObserver.observe(text)
  // Measure again when the web font has loaded, because it changes the width of the text.
  document.fonts.addEventListener('loadingdone', shrink)
  return () => {
    resizeObserver.disconnect()
    document.fonts.removeEventListener('loadingdone', shrink)
  }
}

/** Compares the positions of the words, because the lines have different heights. */
function countLines(text: HTMLElement) {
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
