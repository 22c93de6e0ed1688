import { SkeletonBox, SkeletonPanel } from '../skeleton/skeleton'
import styles from './skeleton-carousel-placeholder.module.css'

/** Loading placeholder for a carousel of cards with a button below. */
export const SkeletonCarouselPlaceholder = () => (
  <SkeletonPanel>
    <div className={styles.cards}>
      <SkeletonBox height="80%" />
      <SkeletonBox height="100%" />
      <SkeletonBox height="80%" />
    </div>
    <SkeletonBox className={styles.button} height={56} radius={100} />
  </SkeletonPanel>
)
