import { SkeletonBox, SkeletonList } from '../../design-system/skeleton/skeleton'
import styles from './rows-skeleton.module.css'

/** Placeholder for a list of billers or payments. */
export const RowsSkeleton = ({ count }: { count: number }) => (
  <SkeletonList count={count}>
    <div className={styles.row}>
      <SkeletonBox width={32} height={32} />
      <SkeletonBox height={32} />
    </div>
  </SkeletonList>
)
