import type { ReactElement, ReactNode } from 'react'
import { DsIcon } from '../icons/ds-icon'
import type { IconName } from '../icons/icon-names'
import { type Press, usePress } from '../press/use-press'
import styles from './ds-button.module.css'

export type DsButtonVariant = 'primary' | 'secondary' | 'terciary' | 'label'
export type DsButtonSize = 'xsmall' | 'small' | 'medium' | 'large' | 'xlarge'

interface DsButtonProps {
  /** The text; without it the button is its icon alone and needs a `label`. */
  children?: ReactNode
  label?: string
  /** Without it the button doesn't react, and looks so. While its promise is pending, further presses are dropped. */
  onPress?: Press
  variant?: DsButtonVariant
  size?: DsButtonSize
  /** As wide as its content, rather than at least as wide as its size says. */
  fitContent?: boolean
  icon?: IconName | ReactElement
  iconColor?: string
  iconFirst?: boolean
  /** The press takes something away or breaks it off. */
  cancel?: boolean
  disabled?: boolean
  loading?: boolean
  skeleton?: boolean
  backgroundColor?: string
  disabledBackgroundColor?: string
  textColor?: string
  disabledTextColor?: string
  borderColor?: string
  feedbackColor?: string
  /** A text style, `var(--text14Bold)`. */
  font?: string
  /** Layout only. */
  className?: string
}

export function DsButton({
  children,
  label,
  onPress,
  variant = 'primary',
  size = 'large',
  fitContent = false,
  icon,
  iconColor,
  iconFirst = false,
  cancel = false,
  disabled = false,
  loading = false,
  skeleton = false,
  className = '',
  font,
  ...colors
}: DsButtonProps) {
  const press = usePress(onPress)

  return (
    <button
      type="button"
      className={`${styles.button} ${className}`}
      data-variant={variant}
      data-size={size}
      data-state={skeleton ? 'skeleton' : cancel ? 'cancel' : 'active'}
      data-fit={fitContent ? (children ? 'text' : 'icon') : undefined}
      data-bordered={colors.borderColor && true}
      data-icon-first={iconFirst || undefined}
      disabled={disabled || skeleton || !onPress}
      aria-label={label}
      aria-busy={loading || undefined}
      aria-disabled={loading || undefined}
      onClick={loading ? undefined : press}
      style={{
        font,
        '--background': colors.backgroundColor,
        '--disabledBackground': colors.disabledBackgroundColor,
        '--ink': colors.textColor,
        '--disabledInk': colors.disabledTextColor,
        '--border': colors.borderColor,
        '--feedback': colors.feedbackColor,
      }}
    >
      {children}
      {typeof icon === 'string' ? (
        <DsIcon name={icon} size={size === 'xsmall' ? 16 : 20} color={iconColor ?? 'var(--icon)'} />
      ) : (
        icon
      )}
    </button>
  )
}
