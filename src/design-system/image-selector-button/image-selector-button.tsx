import type { ReactNode } from 'react'
import { currentCopyLanguage } from '../../copies/language'
import { DsIcon } from '../icons/ds-icon'
import { type Press, usePress } from '../press/use-press'
import styles from './image-selector-button.module.css'

interface ImageSelectorButtonProps {
  title: ReactNode
  /** What is chosen. */
  subtitle?: ReactNode
  image: ReactNode
  onPress: Press | undefined
  onInfo?: Press
}

/** Opens a choice, and shows what has been chosen. */
export function ImageSelectorButton({ title, subtitle, image, onPress, onInfo }: ImageSelectorButtonProps) {
  const choose = usePress(onPress)
  const inform = usePress(onInfo)

  return (
    <div className={styles.selector}>
      <button type="button" className={styles.choose} disabled={!onPress} onClick={choose}>
        {image}
        <span className={styles.texts} data-chosen={subtitle ? true : undefined}>
          <span className={styles.title}>{title}</span>
          {subtitle && <span>{subtitle}</span>}
        </span>
      </button>
      {onInfo && (
        <button type="button" className={styles.info} aria-label={names[currentCopyLanguage]} onClick={inform}>
          <DsIcon name="info" size={16} />
        </button>
      )}
      <DsIcon name="filledChevronRight" />
    </div>
  )
}

const names = { es: 'Más información', en: 'More information', pt: 'Mais informações' }
