import { SkeletonBox, SkeletonList } from '../../design-system/skeleton/skeleton'
import styles from './rows-skeleton.module.css'

/** A list of billers or payments that still loads. */
export const RowsSkeleton = ({ count }: { count: number }) => (
  <SkeletonList count={count}>
    <div className={styles.row}>
      <SkeletonBox width={40} height={40} radius={20} />
      <SkeletonBox height={38} />
    </div>
  </SkeletonList>
)
