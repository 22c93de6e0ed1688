import type { ReactElement, ReactNode } from 'react'
import { DsIcon } from '../icons/ds-icon'
import type { IconName } from '../icons/icon-names'
import styles from './notification-banner.module.css'

interface NotificationBannerProps {
  children: ReactNode
  /** Shown in bold above the message. */
  title?: ReactNode
  type?: 'neutral' | 'alert' | 'error'
  icon?: IconName | ReactElement
  iconColor?: string
  trailingIcon?: ReactElement
  backgroundColor?: string
  textColor?: string
  /** Color of the text below the title. */
  messageColor?: string
  /** Font of a banner without a title, for example `var(--text12Regular)`. */
  font?: string
  verticalPadding?: number
  horizontalPadding?: number
}

/** A colored box for notices, warnings and errors. */
export function NotificationBanner({
  children,
  title,
  type = 'neutral',
  icon,
  iconColor,
  trailingIcon,
  backgroundColor,
  textColor,
  messageColor,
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
        <p className={styles.message} style={title ? { color: messageColor } : { font }}>
          {children}
        </p>
      </div>
      {trailingIcon}
    </div>
  )
}
