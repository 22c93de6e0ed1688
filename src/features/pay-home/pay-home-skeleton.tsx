import { BackButton } from '../../design-system/icon-button/back-button'
import { SkeletonBox, SkeletonPanel } from '../../design-system/skeleton/skeleton'
import styles from './pay-home-skeleton.module.css'

export function PayHomeSkeleton({ onBack }: { onBack: () => void }) {
  return (
    <div className={styles.page} aria-busy="true">
      <BackButton className={styles.back} onPress={onBack} />
      <SkeletonPanel className={styles.skeleton}>
        <SkeletonBox width={108} height={40} className={styles.greeting} />
        <SkeletonBox width="80%" height={72} />
        <SkeletonBox height={200} />
        <SkeletonBox height={200} />
        <div className={styles.heading}>
          <SkeletonBox width={250} height={24} />
          <SkeletonBox width={80} height={24} />
        </div>
        <SkeletonBox height={200} />
      </SkeletonPanel>
    </div>
  )
}
