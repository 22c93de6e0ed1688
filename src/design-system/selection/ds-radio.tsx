import styles from './ds-radio.module.css'

interface DsRadioProps {
  /** Shared by the radios of a group, so that the arrow keys move between them. */
  name: string
  checked: boolean
  onSelect: () => void
  disabled?: boolean
  /** For screen readers, where no `<label>` stands around the radio. */
  label?: string
  /** Of the ring while it isn't selected. */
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
