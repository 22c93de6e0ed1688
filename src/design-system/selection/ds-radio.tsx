import styles from './ds-radio.module.css'

interface DsRadioProps {
  /** All radio buttons of a group have the same name. */
  name: string
  checked: boolean
  onSelect: () => void
  disabled?: boolean
  /** Accessible name. Not needed inside a `<label>`. */
  label?: string
  /** Border color of an unselected radio button. */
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
