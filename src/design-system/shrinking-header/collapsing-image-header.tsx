import type { ReactNode } from 'react'
import { CloseButton } from '../icon-button/close-button'
import { CachedUrlImage } from '../image/cached-url-image'
import type { PressHandler } from '../press/use-press'
import styles from './collapsing-image-header.module.css'
import { trackScrollProgress } from './scroll-progress'

interface CollapsingImageHeaderProps {
  title: string
  subtitle: string
  logoUrl: string
  /** Shown below the title. */
  children?: ReactNode
  onClose: PressHandler
}

/** A sticky header with a logo and a title that shrink while the page scrolls. */
export const CollapsingImageHeader = ({ title, subtitle, logoUrl, children, onClose }: CollapsingImageHeaderProps) => (
  <header ref={shrinkLogo} className={styles.header}>
    <div className={styles.panel}>
      <CloseButton iconSize={16} size={24} className={styles.close} onPress={onClose} />
      <div className={styles.logo}>
        <CachedUrlImage url={logoUrl} aspectRatio={1} />
      </div>
      <p className={styles.subtitle}>{subtitle}</p>
      <h1 className={styles.title}>{title}</h1>
      <div className={styles.extra}>{children}</div>
    </div>
  </header>
)

const scrollDistance = 250
const shrinkLogo = trackScrollProgress(() => scrollDistance)
