import { currentCopyLanguage } from '../../copies/language'
import styles from './progress-ring.module.css'

/** Turns while something takes its time. */
export const ProgressRing = ({ size = 80 }: { size?: number }) => (
  <div
    className={styles.ring}
    role="progressbar"
    aria-label={names[currentCopyLanguage]}
    style={{ inlineSize: size }}
  />
)

const names = { es: 'Cargando', en: 'Loading', pt: 'Carregando' }
