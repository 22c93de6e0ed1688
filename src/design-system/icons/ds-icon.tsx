import { designIconByName } from './design-icon'
import styles from './ds-icon.module.css'
import type { IconName } from './icon-names'

type DsIconProps = {
  name: IconName
  /** In pixels, or any CSS length. */
  size?: number | string
  /** Any CSS colour; the text's own if there is none. */
  color?: string
  /** What it tells a screen reader. Without it the icon is mere decoration. */
  label?: string
}

export function DsIcon({ name, size = 24, color, label }: DsIconProps) {
  const { codePoint, font } = designIconByName(name)
  const spoken = label ? { role: 'img', 'aria-label': label } : { 'aria-hidden': true }

  const look = {
    '--glyph': `"${String.fromCodePoint(codePoint)}"`,
    '--size': typeof size === 'number' ? `${size}px` : size,
    fontFamily: font,
    color,
  }
  return <span className={styles.icon} style={look} {...spoken} />
}
