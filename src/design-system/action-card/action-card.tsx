import type { ReactNode } from 'react'
import { DsIcon } from '../icons/ds-icon'
import type { IconName } from '../icons/icon-names'
import { CachedUrlImage } from '../image/cached-url-image'
import { type Press, usePress } from '../press/use-press'
import { SkeletonBox } from '../skeleton/skeleton'
import styles from './action-card.module.css'

interface ActionCardProps {
  /** The text; without a caption, all that the card holds. */
  children: ReactNode
  caption?: ReactNode
  size: keyof typeof sizes
  /** Without it the card is drawn disabled. */
  onPress?: Press
  disabled?: boolean
  skeleton?: boolean
  imageUrl?: string
  icon?: IconName
  padding?: number | string
  backgroundColor?: string
  disabledBackgroundColor?: string
  captionColor?: string
  textColor?: string
  disabledTextColor?: string
}

const sizes = {
  small: { inlineSize: 88, minBlockSize: 92 },
  compact: { inlineSize: 184, minBlockSize: 92 },
  horizontal: { inlineSize: 151, minBlockSize: 92 },
  big: { inlineSize: 151, minBlockSize: 192 },
}

/** A lavender card of a fixed size, for rows of shortcuts. */
export function ActionCard({
  children,
  caption,
  size,
  onPress,
  disabled = false,
  skeleton = false,
  imageUrl,
  icon = 'noimage',
  padding,
  ...colors
}: ActionCardProps) {
  const press = usePress(onPress)
  const { inlineSize, minBlockSize } = sizes[size]
  if (skeleton) return <SkeletonBox width={inlineSize} height={minBlockSize} />

  return (
    <button
      type="button"
      className={styles.card}
      disabled={disabled || !onPress}
      onClick={press}
      style={{
        inlineSize,
        minBlockSize,
        padding,
        '--background': colors.backgroundColor,
        '--disabledBackground': colors.disabledBackgroundColor,
        '--caption': colors.captionColor,
        '--ink': colors.textColor,
        '--disabledInk': colors.disabledTextColor,
      }}
    >
      {caption === undefined ? (
        children
      ) : (
        <>
          {imageUrl ? (
            <CachedUrlImage url={imageUrl} width={20} height={20} color="currentcolor" />
          ) : (
            <DsIcon name={icon} size={20} />
          )}
          <span className={styles.caption}>{caption}</span>
          <span className={styles.text}>{children}</span>
        </>
      )}
    </button>
  )
}
