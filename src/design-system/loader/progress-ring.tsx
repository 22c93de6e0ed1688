import { currentCopyLanguage } from '../../copies/language'
import styles from './progress-ring.module.css'

interface Props {
  readonly size?: number
  readonly stroke?: number
  readonly color?: string
  /** Color of the unfilled part of the ring. Transparent by default. */
  readonly trackColor?: string
}

export const ProgressRing = ({ size = 80, stroke = 4, color, trackColor }: Props) => (
  <div
    className={styles.ring}
    role="progressbar"
    aria-label={loadingLabels[currentCopyLanguage]}
    style={{ inlineSize: size, borderWidth: stroke, '--color': color, '--track': trackColor }}
  />
)

export const loadingLabels = { es: 'Cargando', en: 'Loading', pt: 'Carregando' }
