import type { ReactNode } from 'react'
import { type Press, usePress } from '../press/use-press'
import { SkeletonBox } from '../skeleton/skeleton'
import styles from './chip.module.css'

export type ChipSize = 'xsmall' | 'small' | 'medium' | 'large' | 'xlarge'

interface ChipProps {
  children: ReactNode
  /** `LabelButton` is "label", `ColoredLabelButton` "colored", `SelectableChip` "option": a pill that fills its cell. */
  variant?: 'label' | 'colored' | 'option'
  /** An option has one size. */
  size?: ChipSize
  /** Without it the chip is a mere label. */
  onPress?: Press
  selected?: boolean
  disabled?: boolean
  skeleton?: boolean
  /** A second line. */
  secondaryText?: ReactNode
  /** Stands in a coloured circle. */
  icon?: ReactNode
  iconColor?: string
  iconAtEnd?: boolean
  look?: ChipLook
  radius?: number
  padding?: string
}

/** Replaces the chip's own colours and font; for another look while selected, give another. */
export interface ChipLook {
  readonly textColor?: string
  readonly font?: string
  readonly borderColor?: string
  readonly backgroundColor?: string
  /** Shows as a ring in place of the border. */
  readonly gradient?: string
}

export function Chip({ children, variant = 'label', size = 'xsmall', onPress, look = {}, ...chip }: ChipProps) {
  const press = usePress(onPress)
  if (chip.skeleton) return <SkeletonBox height={48} radius={100} className={styles.skeleton} />

  const frame = {
    className: styles.chip,
    'data-variant': variant,
    'data-size': variant === 'option' ? undefined : size,
    'data-selected': chip.selected || undefined,
    'data-disabled': chip.disabled || undefined,
    'data-icon': chip.icon ? (chip.iconAtEnd ? 'end' : 'start') : undefined,
    style: {
      color: variant === 'colored' ? undefined : look.textColor,
      '--border': look.gradient ? 'transparent' : look.borderColor,
      '--background': look.backgroundColor,
      '--ring': look.gradient,
      '--circle': chip.iconColor,
      font: look.font,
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
    <button type="button" {...frame} aria-pressed={chip.selected ?? false} disabled={chip.disabled} onClick={press}>
      {content}
    </button>
  ) : (
    <span {...frame}>{content}</span>
  )
}
