import { currentCopyLanguage } from '../../copies/language'
import { DsIcon } from '../icons/ds-icon'
import styles from './clear-button.module.css'

/** Clears the input next to the button. The input keeps the focus, so that the on-screen keyboard stays open. */
export const ClearButton = ({ onPress, round = false }: { onPress: () => void; round?: boolean }) => (
  <button
    type="button"
    className={styles.button}
    data-round={round || undefined}
    aria-label={labels[currentCopyLanguage]}
    onMouseDown={event => event.preventDefault()}
    onClick={({ currentTarget }) => {
      // The button disappears. Only users of keyboards and screen readers can focus it.
      if (currentTarget === document.activeElement) currentTarget.parentElement?.querySelector('input')?.focus()
      onPress()
    }}
  >
    {round ? <DsIcon name="filledClose" size={16} /> : <DsIcon name="filledCancel" />}
  </button>
)

const labels = { es: 'Borrar el texto', pt: 'Limpar o texto', en: 'Clear the text' }
