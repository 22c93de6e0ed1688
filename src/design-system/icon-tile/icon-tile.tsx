import type { ReactNode } from 'react'
import { type Press, usePress } from '../press/use-press'
import { SkeletonBox, SkeletonPanel } from '../skeleton/skeleton'
import { fitLongestWord } from '../text/fit-longest-word'
import styles from './icon-tile.module.css'

interface IconTileProps {
  /** The label. */
  children: ReactNode
  image: ReactNode
  onPress?: Press
  active?: boolean
  disabled?: boolean
  skeleton?: boolean
  /** Shows the label beside the image instead of below it. */
  horizontal?: boolean
  /** Shows a dot on the image, to announce something new. */
  showBadge?: boolean
  badgeColor?: string
  imageBackground?: string
  labelColor?: string
}

/** A shortcut with a small image and a label, for grids. */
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
  imageBackground,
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
      style={{ '--background': imageBackground, '--ink': labelColor }}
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
