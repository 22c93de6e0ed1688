import type { ReactNode } from 'react'
import { type PressHandler, usePress } from '../press/use-press'
import { SkeletonBox } from '../skeleton/skeleton'
import styles from './chip.module.css'

export type ChipSize = 'xsmall' | 'small' | 'medium' | 'large' | 'xlarge'

interface ChipProps {
  children: ReactNode
  /** "colored" has rounder corners, and "option" fills the available width. */
  variant?: 'label' | 'colored' | 'option'
  /** Has no effect on the variant "option". */
  size?: ChipSize
  /** A chip without this handler is a label, not a button. */
  onPress?: PressHandler
  selected?: boolean
  disabled?: boolean
  skeleton?: boolean
  /** Small text below the label. */
  secondaryText?: ReactNode
  icon?: ReactNode
  iconBackground?: string
  iconAtEnd?: boolean
  appearance?: ChipAppearance
  radius?: number
  padding?: string
}

/** Custom colors and font, for all states of a chip. */
export interface ChipAppearance {
  readonly textColor?: string
  readonly font?: string
  readonly borderColor?: string
  readonly backgroundColor?: string
  /** CSS gradient for the border, instead of `borderColor`. */
  readonly gradient?: string
}

export function Chip({ children, variant = 'label', size = 'xsmall', onPress, appearance = {}, ...chip }: ChipProps) {
  const press = usePress(onPress)
  if (chip.skeleton) return <SkeletonBox height={48} radius={100} className={styles.skeleton} />

  const elementProps = {
    className: styles.chip,
    'data-variant': variant,
    'data-size': variant === 'option' ? undefined : size,
    'data-selected': chip.selected || undefined,
    'data-disabled': chip.disabled || undefined,
    'data-icon': chip.icon ? (chip.iconAtEnd ? 'end' : 'start') : undefined,
    style: {
      color: variant === 'colored' ? undefined : appearance.textColor,
      '--border': appearance.gradient ? 'transparent' : appearance.borderColor,
      '--background': appearance.backgroundColor,
      '--ring': appearance.gradient,
      '--circle': chip.iconBackground,
      font: appearance.font,
      borderRadius: chip.radius,
    },
  }
  const content = (
    <>
      {chip.icon && <span className={styles.icon}>{chip.icon}</span>}
      <span className={styles.text} style={{ padding: chip.padding }}>
        <span>{children}</span>
        {chip.secondaryText && <span className={styles.secondary}>{chip.secondaryText}</span>}
      </span>
    </>
  )

  return onPress ? (
    <button
      type="button"
      {...elementProps}
      aria-pressed={chip.selected ?? false}
      disabled={chip.disabled}
      onClick={press}
    >
      {content}
    </button>
  ) : (
    <span {...elementProps}>{content}</span>
  )
}
