import { BackButton } from '../../design-system/icon-button/back-button'
import { SkeletonBox, SkeletonPanel } from '../../design-system/skeleton/skeleton'
import styles from './pay-home-skeleton.module.css'

/** Placeholders with the positions of the home page's content. index.html contains the same. */
export function PayHomeSkeleton({ onBack }: { onBack: () => void }) {
  return (
    <div className={styles.page} aria-busy="true">
      <BackButton className={styles.back} onPress={onBack} />
      <SkeletonPanel className={styles.skeleton}>
        <SkeletonBox width={108} height={40} className={styles.greeting} />
        <SkeletonBox width="80%" height="2.25rem" />
        <SkeletonBox height="calc(52px + 5.125rem)" />
        <SkeletonBox height={138} />
        <div className={styles.heading}>
          <SkeletonBox width={250} height="1.5rem" />
          <SkeletonBox width={80} height="1.5rem" />
        </div>
        <SkeletonBox height={200} />
      </SkeletonPanel>
    </div>
  )
}
