import type { ReactNode } from 'react'
import { currentCopyLanguage } from '../../copies/language'
import { DsIcon } from '../icons/ds-icon'
import { type PressHandler, usePress } from '../press/use-press'
import styles from './image-selector-button.module.css'

interface ImageSelectorButtonProps {
  title: ReactNode
  /** The selected option. */
  subtitle?: ReactNode
  image: ReactNode
  onPress: PressHandler | undefined
  /** Adds a button with an info icon. */
  onInfo?: PressHandler
}

/** A button that shows the selected option and opens the list of options. */
export function ImageSelectorButton({ title, subtitle, image, onPress, onInfo }: ImageSelectorButtonProps) {
  const press = usePress(onPress)
  const pressInfo = usePress(onInfo)

  return (
    <div className={styles.selector}>
      <button type="button" className={styles.button} disabled={!onPress} onClick={press}>
        {image}
        <span className={styles.texts} data-selected={subtitle ? true : undefined}>
          <span className={styles.title}>{title}</span>
          {subtitle && <span>{subtitle}</span>}
        </span>
      </button>
      {onInfo && (
        <button type="button" className={styles.info} aria-label={infoLabels[currentCopyLanguage]} onClick={pressInfo}>
          <DsIcon name="info" size={16} />
        </button>
      )}
      <DsIcon name="filledChevronRight" />
    </div>
  )
}

const infoLabels = { es: 'Más información', en: 'More information', pt: 'Mais informações' }
