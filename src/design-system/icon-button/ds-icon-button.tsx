import type { ReactElement } from 'react'
import { DsIcon } from '../icons/ds-icon'
import type { IconName } from '../icons/icon-names'
import { type PressHandler, usePress } from '../press/use-press'
import styles from './ds-icon-button.module.css'

type DsIconButtonProps = {
  icon: IconName | ReactElement
  iconSize?: number
  /** Width and height of the button, in pixels. */
  size?: number
  color?: string
  background?: string
  className?: string
} & ({ onPress: PressHandler | undefined; label: string; disabled?: boolean } | { onPress?: undefined; label?: string })

/** An icon on a round background. With `onPress`, it is a button. */
export function DsIconButton({
  icon,
  label,
  iconSize = 24,
  size = 32,
  color,
  background,
  className = '',
  ...action
}: DsIconButtonProps) {
  const press = usePress(action.onPress)
  const iconElement =
    typeof icon === 'string' ? (
      <DsIcon name={icon} size={iconSize} color={color} label={action.onPress ? undefined : label} />
    ) : (
      icon
    )
  const style = { inlineSize: size, blockSize: size, borderRadius: size / 2, background }

  return action.onPress ? (
    <button
      type="button"
      className={`${styles.button} ${className}`}
      style={style}
      aria-label={label}
      disabled={action.disabled}
      onClick={press}
    >
      {iconElement}
    </button>
  ) : (
    <span className={`${styles.surface} ${className}`} style={style}>
      {iconElement}
    </span>
  )
}
