import type { Ref } from 'react'
import { DsIcon } from '../icons/ds-icon'
import { ClearButton } from './clear-button'
import { closeKeyboardOnEnter } from './close-keyboard'
import styles from './ds-search-field.module.css'

interface DsSearchFieldProps {
  placeholder: string
  value: string
  onChange: (text: string) => void
  /** Adds a cancel button with this label. */
  cancelLabel?: string
  onCancel?: () => void
  ref?: Ref<HTMLInputElement>
}

export const DsSearchField = ({ placeholder, value, onChange, cancelLabel, onCancel, ref }: DsSearchFieldProps) => (
  <search className={styles.search}>
    <label className={styles.box}>
      <input
        ref={ref}
        type="search"
        enterKeyHint="search"
        autoComplete="off"
        className={styles.input}
        aria-label={placeholder}
        placeholder={placeholder}
        value={value}
        onChange={event => onChange(event.target.value)}
        onKeyDown={closeKeyboardOnEnter}
      />
      {value ? <ClearButton round onPress={() => onChange('')} /> : <DsIcon name="search" />}
    </label>
    {cancelLabel && onCancel && (
      <button type="button" className={styles.cancel} onClick={onCancel}>
        {cancelLabel}
      </button>
    )}
  </search>
)
