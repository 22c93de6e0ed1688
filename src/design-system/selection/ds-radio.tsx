import styles from './ds-radio.module.css'

interface DsRadioProps {
  /** All radio buttons of a group have the same name. */
  name: string
  checked: boolean
  onSelect: () => void
  /** Accessible name. Not needed inside a `<label>`. */
  label?: string
  /** Border color of an unselected radio button. */
  color?: string
}

export function DsRadio({ name, checked, onSelect, label, color }: DsRadioProps) {
  return (
    <input
      type="radio"
      className={styles.radio}
      name={name}
      checked={checked}
      aria-label={label}
      onChange={onSelect}
      style={{ '--ring': color }}
    />
  )
}
