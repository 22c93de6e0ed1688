import styles from './ds-switch.module.css'

interface DsSwitchProps {
  checked: boolean
  onChange: (checked: boolean) => void
  disabled?: boolean
  /** Accessible name. Not needed inside a `<label>`. */
  label?: string
  /** IDs of the elements whose texts are the accessible name. If they are empty, the name is `label`. */
  labelledBy?: string
}

export function DsSwitch({ checked, onChange, disabled, label, labelledBy }: DsSwitchProps) {
  return (
    <input
      type="checkbox"
      role="switch"
      className={styles.switch}
      checked={checked}
      aria-checked={checked}
      disabled={disabled}
      aria-label={label}
      aria-labelledby={labelledBy}
      onChange={event => onChange(event.target.checked)}
    />
  )
}
