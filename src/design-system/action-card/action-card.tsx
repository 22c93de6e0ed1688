import type { ReactNode } from 'react'
import { DsIcon } from '../icons/ds-icon'
import type { IconName } from '../icons/icon-names'
import { CachedUrlImage } from '../image/cached-url-image'
import { type PressHandler, usePress } from '../press/use-press'
import { SkeletonBox } from '../skeleton/skeleton'
import styles from './action-card.module.css'

interface ActionCardProps {
  children: ReactNode
  /** Small text between the icon and the children. */
  caption?: ReactNode
  size: keyof typeof sizes
  /** A card without this handler is disabled. */
  onPress?: PressHandler
  disabled?: boolean
  skeleton?: boolean
  imageUrl?: string
  /** Only shown with a caption. */
  icon?: IconName
  padding?: number | string
  backgroundColor?: string
  disabledBackgroundColor?: string
  captionColor?: string
  textColor?: string
  disabledTextColor?: string
}

/** Widths in `rem` grow with the user's text size. */
const sizes = {
  small: { inlineSize: 'max(88px, 5.5rem)', minBlockSize: 92 },
  compact: { inlineSize: 'max(184px, 11.5rem)', minBlockSize: 92 },
  horizontal: { inlineSize: 'max(151px, 9.4375rem)', minBlockSize: 92 },
  big: { inlineSize: 'max(151px, 9.4375rem)', minBlockSize: 192 },
}

/** A card with a text and an icon, for a shortcut to another page. */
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
