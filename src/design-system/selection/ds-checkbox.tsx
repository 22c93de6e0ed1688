import styles from './ds-checkbox.module.css'

interface DsCheckboxProps {
  id?: string
  checked: boolean
  onChange: (checked: boolean) => void
  disabled?: boolean
  /** Accessible name. Not needed inside a `<label>`. */
  label?: string
  /** IDs of the elements whose texts are the accessible name. If they are empty, the name is `label`. */
  labelledBy?: string
  fillColor?: string
  borderColor?: string
  checkColor?: string
}

export function DsCheckbox({ id, checked, onChange, disabled, label, labelledBy, ...colors }: DsCheckboxProps) {
  return (
    <input
      id={id}
      type="checkbox"
      className={styles.checkbox}
      checked={checked}
      disabled={disabled}
      aria-label={label}
      aria-labelledby={labelledBy}
      onChange={event => onChange(event.target.checked)}
      style={{ '--fill': colors.fillColor, '--border': colors.borderColor, '--check': colors.checkColor }}
    />
  )
}
