import styles from './ds-radio.module.css'

interface DsRadioProps {
  /** The same for all radio buttons of a group, so that the arrow keys move between them. */
  name: string
  checked: boolean
  onSelect: () => void
  disabled?: boolean
  /** Accessible name. Not needed inside a `<label>`. */
  label?: string
  /** Color of the border while the radio button is not selected. */
  color?: string
}

export function DsRadio({ name, checked, onSelect, disabled, label, color }: DsRadioProps) {
  return (
    <input
      type="radio"
      className={styles.radio}
      name={name}
      checked={checked}
      disabled={disabled}
      aria-label={label}
      onChange={onSelect}
      style={{ '--ring': color }}
    />
  )
}
