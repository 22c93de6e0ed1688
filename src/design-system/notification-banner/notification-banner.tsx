import type { ReactElement, ReactNode } from 'react'
import { DsIcon } from '../icons/ds-icon'
import type { IconName } from '../icons/icon-names'
import styles from './notification-banner.module.css'

interface NotificationBannerProps {
  /** The message. */
  children: ReactNode
  /** Stands bold above the message. */
  title?: ReactNode
  type?: 'neutral' | 'alert' | 'error'
  icon?: IconName | ReactElement
  iconColor?: string
  trailingIcon?: ReactElement
  backgroundColor?: string
  /** The title's colour, or the message's when it stands alone. */
  textColor?: string
  /** The colour of the message below a title. */
  secondTextColor?: string
  /** The style of a message that stands alone, `var(--text12Regular)`. */
  font?: string
  verticalPadding?: number
  horizontalPadding?: number
}

/** A tinted box for notices, warnings and errors inside the content. */
export function NotificationBanner({
  children,
  title,
  type = 'neutral',
  icon,
  iconColor,
  trailingIcon,
  backgroundColor,
  textColor,
  secondTextColor,
  font,
  verticalPadding,
  horizontalPadding,
}: NotificationBannerProps) {
  return (
    <div
      className={styles.banner}
      data-type={type}
      data-titled={title ? true : undefined}
      style={{
        background: backgroundColor,
        paddingBlock: verticalPadding,
        paddingInline: horizontalPadding,
        color: textColor,
      }}
    >
      {typeof icon === 'string' ? <DsIcon name={icon} size={20} color={iconColor} /> : icon}
      <div className={styles.text}>
        {title && <p className={styles.title}>{title}</p>}
        <p className={styles.message} style={title ? { color: secondTextColor } : { font }}>
          {children}
        </p>
      </div>
      {trailingIcon}
    </div>
  )
}
