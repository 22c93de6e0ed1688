import { currentCopyLanguage } from '../../copies/language'
import { DsIcon } from '../icons/ds-icon'
import styles from './clear-button.module.css'

/** Empties the field beside it, which keeps the focus, and with it the keyboard. */
export const ClearButton = ({ onPress, round = false }: { onPress: () => void; round?: boolean }) => (
  <button
    type="button"
    className={styles.button}
    data-round={round || undefined}
    aria-label={names[currentCopyLanguage]}
    onMouseDown={event => event.preventDefault()}
    onClick={onPress}
  >
    {round ? <DsIcon name="filledClose" size={16} /> : <DsIcon name="filledCancel" />}
  </button>
)

const names = { es: 'Borrar el texto', pt: 'Limpar o texto', en: 'Clear the text' }
