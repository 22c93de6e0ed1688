import type { ReactElement, ReactNode } from 'react'
import { DsIcon } from '../icons/ds-icon'
import type { IconName } from '../icons/icon-names'
import { type PressHandler, usePress } from '../press/use-press'
import styles from './ds-button.module.css'

export type DsButtonVariant = 'primary' | 'secondary' | 'terciary' | 'label'
export type DsButtonSize = 'xsmall' | 'small' | 'medium' | 'large' | 'xlarge'

interface DsButtonProps {
  /** The visible text. An icon button needs a `label` instead. */
  children?: ReactNode
  label?: string
  /** A button without this handler is disabled. While the returned promise is pending, further presses are ignored. */
  onPress?: PressHandler
  variant?: DsButtonVariant
  size?: DsButtonSize
  /** Makes the button as wide as its content. */
  fitContent?: boolean
  icon?: IconName | ReactElement
  iconColor?: string
  iconFirst?: boolean
  /** Shows the button in red, for actions that delete or cancel something. */
  destructive?: boolean
  disabled?: boolean
  loading?: boolean
  skeleton?: boolean
  backgroundColor?: string
  disabledBackgroundColor?: string
  textColor?: string
  disabledTextColor?: string
  borderColor?: string
  feedbackColor?: string
  /** A font token, such as `var(--text14Bold)`. */
  font?: string
  /** For margins and position, not for colors or fonts. */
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
  destructive = false,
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
      data-state={skeleton ? 'skeleton' : destructive ? 'destructive' : 'active'}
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
