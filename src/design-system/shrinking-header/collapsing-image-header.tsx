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

/** A sticky header. While the page scrolls, the logo and the title shrink, and the rest fades out. */
export const CollapsingImageHeader = ({ title, subtitle, logoUrl, children, onClose }: CollapsingImageHeaderProps) => (
  <header ref={shrinkLogo} className={styles.header}>
    <div className={styles.panel}>
      <CloseButton size={16} radius={12} className={styles.close} onPress={onClose} />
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
