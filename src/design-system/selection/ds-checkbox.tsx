import styles from './ds-checkbox.module.css'

interface DsCheckboxProps {
  checked: boolean
  onChange: (checked: boolean) => void
  disabled?: boolean
  /** For screen readers, where no `<label>` stands around the box. */
  label?: string
  fillColor?: string
  borderColor?: string
  checkColor?: string
}

export function DsCheckbox({ checked, onChange, disabled, label, ...colors }: DsCheckboxProps) {
  return (
    <input
      type="checkbox"
      className={styles.checkbox}
      checked={checked}
      disabled={disabled}
      aria-label={label}
      onChange={event => onChange(event.target.checked)}
      style={{ '--fill': colors.fillColor, '--border': colors.borderColor, '--check': colors.checkColor }}
    />
  )
}
