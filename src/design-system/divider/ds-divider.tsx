import styles from './ds-divider.module.css'

interface DsDividerProps {
  thickness?: number
  color?: string
  vertical?: boolean
  className?: string
}

export function DsDivider({ thickness, color, vertical = false, className = '' }: DsDividerProps) {
  return (
    <hr
      className={`${vertical ? styles.vertical : styles.horizontal} ${className}`}
      style={{ '--thickness': thickness && `${thickness}px`, borderColor: color }}
    />
  )
}
