import type { ReactNode } from 'react'
import { type PressHandler, usePress } from '../press/use-press'
import styles from './ds-card.module.css'

interface DsCardProps {
  children: ReactNode
  color?: string
  radius?: number
  borderColor?: string
  borderWidth?: number
  shadow?: 'raised' | 'soft' | 'light' | 'hairline' | 'bar'
  padding?: number | string
  /** Makes the whole card a button. Such a card can't contain other buttons. */
  onPress?: PressHandler
  feedbackColor?: string
  /** For size and margin. */
  className?: string
}

export function DsCard({
  children,
  color,
  radius = 16,
  borderColor,
  borderWidth = 1,
  shadow,
  padding,
  onPress,
  feedbackColor,
  className = '',
}: DsCardProps) {
  const press = usePress(onPress)
  const style = {
    background: color,
    borderRadius: radius,
    border: borderColor && `${borderWidth}px solid ${borderColor}`,
    boxShadow: shadow && `var(--${shadow}Shadow)`,
    padding,
    '--feedback': feedbackColor,
  }

  return onPress ? (
    <button type="button" className={`${styles.pressable} ${className}`} onClick={press} style={style}>
      {children}
    </button>
  ) : (
    <div className={`${styles.card} ${className}`} style={style}>
      {children}
    </div>
  )
}
