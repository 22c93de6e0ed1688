import type { ReactNode } from 'react'
import { type PressHandler, usePress } from '../press/use-press'
import { SkeletonBox, SkeletonPanel } from '../skeleton/skeleton'
import { fitLongestWord } from '../text/fit-longest-word'
import styles from './icon-tile.module.css'

interface IconTileProps {
  children: ReactNode
  image: ReactNode
  onPress?: PressHandler
  active?: boolean
  disabled?: boolean
  skeleton?: boolean
  /** Shows the label beside the image instead of below it. */
  horizontal?: boolean
  /** Shows a dot on the image, to announce something new. */
  showBadge?: boolean
  badgeColor?: string
  imageBackgroundColor?: string
  labelColor?: string
}

/** A button with a small image and a label, for grids of shortcuts. */
export function IconTile({
  children,
  image,
  onPress,
  active = false,
  disabled = false,
  skeleton = false,
  horizontal = false,
  showBadge = false,
  badgeColor,
  imageBackgroundColor,
  labelColor,
}: IconTileProps) {
  const press = usePress(onPress)

  if (skeleton) {
    return (
      <SkeletonPanel className={horizontal ? styles.row : styles.column}>
        <SkeletonBox width={40} height={40} />
        <SkeletonBox width={60} height={32} />
      </SkeletonPanel>
    )
  }

  return (
    <button
      type="button"
      className={`${styles.tile} ${horizontal ? styles.row : styles.column}`}
      data-state={disabled ? 'disabled' : active ? 'active' : undefined}
      disabled={disabled || !onPress}
      onClick={press}
      style={{ '--background': imageBackgroundColor, '--ink': labelColor }}
    >
      <span className={styles.frame}>
        <span className={styles.image}>{image}</span>
        {showBadge && <span className={styles.badge} style={{ background: badgeColor }} />}
      </span>
      <span className={styles.label} style={fitLongestWord(children)}>
        {children}
      </span>
    </button>
  )
}
