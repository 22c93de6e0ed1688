import type { ReactNode } from 'react'
import { currentCopyLanguage } from '../../copies/language'
import { SkeletonListItem } from '../list-item/list-item'
import type { PressHandler } from '../press/use-press'
import { SkeletonPanel } from '../skeleton/skeleton'
import { Toolbar } from '../toolbar/toolbar'
import styles from './page-loader.module.css'
import { loadingLabels, ProgressRing } from './progress-ring'

interface Props {
  readonly onBack?: PressHandler
  /** Placeholders for the content below the title. Default: a list, because most pages contain rows. */
  readonly children?: ReactNode
}

/** Fills a page while it loads, with a skeleton and a back button. Without `onBack`, for example during a payment, shows a spinner. */
export const PageLoader = ({ onBack, children = <SkeletonListItem count={6} leading padding="16px 0" /> }: Props) => (
  <div className={styles.page} data-page-loader>
    <SkeletonPanel className={styles.shimmer}>{null}</SkeletonPanel>
    {onBack ? (
      <>
        <Toolbar className={styles.bar} skeleton onBack={onBack} />
        <div className={styles.content} role="progressbar" aria-label={loadingLabels[currentCopyLanguage]}>
          <SkeletonPanel>{children}</SkeletonPanel>
        </div>
      </>
    ) : (
      <div className={styles.ring}>
        <ProgressRing />
      </div>
    )}
  </div>
)
