import { useId } from 'react'
import styles from './choice.module.css'

interface ChoiceProps<T> {
  readonly label: string
  readonly value: T
  readonly options: readonly (readonly [label: string, value: NoInfer<T>])[]
  readonly onChange: (value: T) => void
}

/** Shows all options side by side, as radio buttons. */
export function Choice<T>({ label, value, options, onChange }: ChoiceProps<T>) {
  const name = useId()
  return (
    <fieldset className={styles.choice}>
      <legend>{label}</legend>
      <div>
        {options.map(([text, option]) => (
          <label key={text}>
            <input type="radio" name={name} checked={option === value} onChange={() => onChange(option)} />
            {text}
          </label>
        ))}
      </div>
    </fieldset>
  )
}

/** Shows the options in a dropdown. */
export function Select<T>({ label, value, options, onChange }: ChoiceProps<T>) {
  return (
    <label className={styles.choice}>
      <span>{label}</span>
      <select
        value={options.findIndex(([, option]) => option === value)}
        onChange={event => {
          const option = options[Number(event.target.value)]
          if (option) onChange(option[1])
        }}
      >
        {options.map(([text], index) => (
          <option key={text} value={index}>
            {text}
          </option>
        ))}
      </select>
    </label>
  )
}
