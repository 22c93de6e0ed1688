import { designIconByName } from './design-icon'
import styles from './ds-icon.module.css'
import type { IconName } from './icon-names'

type DsIconProps = {
  name: IconName
  /** A number of pixels, or a CSS length. */
  size?: number | string
  /** A CSS color. Defaults to the color of the surrounding text. */
  color?: string
  /** Accessible name. An icon without a label is hidden from screen readers. */
  label?: string
}

export function DsIcon({ name, size = 24, color, label }: DsIconProps) {
  const { codePoint, font } = designIconByName(name)
  const ariaProps = label ? { role: 'img', 'aria-label': label } : { 'aria-hidden': true }

  const style = {
    '--glyph': `"${String.fromCodePoint(codePoint)}"`,
    '--size': typeof size === 'number' ? `${size}px` : size,
    fontFamily: font,
    color,
  }
  return <span className={styles.icon} style={style} {...ariaProps} />
}
