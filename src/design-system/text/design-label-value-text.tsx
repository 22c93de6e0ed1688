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

function shrinkToFit(text: HTMLElement | null) {
  if (!text) return
  let width = 0
  const fit = () => {
    if (text.offsetWidth === width) return
    text.style.zoom = '1'
    const sizes = [text, ...text.querySelectorAll('b')].map(part => Number.parseFloat(getComputedStyle(part).fontSize))
    const largest = Math.max(...sizes)
    for (let size = largest; size > leastSize && text.scrollHeight > text.clientHeight + 1; size -= 0.5) {
      text.style.zoom = `${(size - 0.5) / largest}`
    }
    width = text.offsetWidth
  }

  const resized = new ResizeObserver(fit)
  resized.observe(text)
  return () => resized.disconnect()
}
