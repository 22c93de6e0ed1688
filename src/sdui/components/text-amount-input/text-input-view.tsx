import { useState } from 'react'
import { DsTextField } from '../../../design-system/fields/ds-text-field'
import { matchesPattern } from '../../forms/matches-pattern'
import { sduiTextStyle } from '../../tokens/sdui-text-style'
import { alignments } from './alignments'
import styles from './text-amount-input-widget.module.css'

interface Rules {
  readonly hint: string
  readonly text_style?: string
  readonly regex: string
  readonly error_message: string
  readonly max_length: number
  readonly isValid: (value: string, matches: boolean) => boolean
}

interface Props {
  /** Nothing is drawn without them. */
  readonly rules: Rules | undefined
  readonly inputMode: 'text' | 'decimal' | 'email'
  /** Stands before the field. */
  readonly label: string | undefined
  readonly align: string | undefined
  readonly value: string
  readonly onChange: (value: string, valid: boolean) => void
}

export function TextInputView({ rules, inputMode, label, align, value, onChange }: Props) {
  const [error, setError] = useState('')
  if (!rules) return null

  const change = (text: string) => {
    const matches = matchesPattern(rules.regex, text)
    setError(matches ? '' : rules.error_message)
    onChange(text, rules.isValid(text, matches))
  }

  return (
    <div className={styles.row}>
      {label && rules.hint && <span className={styles.label}>{label}</span>}
      <div className={styles.field}>
        <DsTextField
          label={rules.hint || (label ?? '')}
          value={value}
          error={error}
          inputMode={inputMode}
          maxLength={rules.max_length}
          align={alignments[align ?? 'start']}
          font={rules.text_style && sduiTextStyle(rules.text_style)}
          onChange={change}
        />
      </div>
    </div>
  )
}
