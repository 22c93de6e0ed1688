import type { ReactNode } from 'react'
import { DsIcon } from '../icons/ds-icon'
import { type PressHandler, usePress } from '../press/use-press'
import { SkeletonBox, SkeletonPanel } from '../skeleton/skeleton'
import styles from './option-card.module.css'

interface OptionCardProps {
  title: ReactNode
  children: ReactNode
  image: ReactNode
  /** Shows a padlock. The card can still be pressed, for example to explain why it is locked. */
  locked?: boolean
  onPress: PressHandler | undefined
}

/** A card for a product or benefit that the user can select. */
export function OptionCard({ title, children, image, locked = false, onPress }: OptionCardProps) {
  const press = usePress(onPress)

  return (
    <button type="button" className={styles.card} data-locked={locked || undefined} disabled={!onPress} onClick={press}>
      <span className={styles.image}>{image}</span>
      <span className={styles.title}>{title}</span>
      <span className={styles.text}>{children}</span>
      {locked && (
        <span className={styles.padlock}>
          <DsIcon name="filledPadlockClose" />
        </span>
      )}
    </button>
  )
}

export const OptionCardSkeleton = () => (
  <SkeletonPanel className={styles.skeleton}>
    <SkeletonBox height={80} />
    <SkeletonBox height={32} />
    <SkeletonBox height={32} />
  </SkeletonPanel>
)
