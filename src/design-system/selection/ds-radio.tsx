import styles from './ds-radio.module.css'

interface DsRadioProps {
  /** All radio buttons of a group have the same name. */
  name: string
  checked: boolean
  onSelect: () => void
  /** Accessible name. Not needed inside a `<label>`. */
  label?: string
  /** IDs of the elements whose texts are the accessible name. If they are empty, the name is `label`. */
  labelledBy?: string
  /** Border color of an unselected radio button. */
  color?: string
}

export function DsRadio({ name, checked, onSelect, label, labelledBy, color }: DsRadioProps) {
  return (
    <input
      type="radio"
      className={styles.radio}
      name={name}
      checked={checked}
      aria-label={label}
      aria-labelledby={labelledBy}
      onChange={onSelect}
      style={{ '--ring': color }}
    />
  )
}
