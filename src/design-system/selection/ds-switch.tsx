import styles from './ds-switch.module.css'

interface DsSwitchProps {
  checked: boolean
  onChange: (checked: boolean) => void
  disabled?: boolean
  /** Accessible name. Not needed inside a `<label>`. */
  label?: string
}

export function DsSwitch({ checked, onChange, disabled, label }: DsSwitchProps) {
  return (
    <input
      type="checkbox"
      role="switch"
      className={styles.switch}
      checked={checked}
      aria-checked={checked}
      disabled={disabled}
      aria-label={label}
      onChange={event => onChange(event.target.checked)}
    />
  )
}
