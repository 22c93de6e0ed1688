import { currentCopyLanguage } from '../../copies/language'
import styles from './progress-ring.module.css'

interface Props {
  readonly size?: number
  readonly stroke?: number
  readonly color?: string
  /** The colour of the rest of the ring. */
  readonly track?: string
}

/** Turns while something takes its time. */
export const ProgressRing = ({ size = 80, stroke = 4, color, track }: Props) => (
  <div
    className={styles.ring}
    role="progressbar"
    aria-label={names[currentCopyLanguage]}
    style={{ inlineSize: size, borderWidth: stroke, '--color': color, '--track': track }}
  />
)

const names = { es: 'Cargando', en: 'Loading', pt: 'Carregando' }
