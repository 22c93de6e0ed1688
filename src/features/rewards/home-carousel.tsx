import { Children, type ReactElement } from 'react'
import { LinkButton } from '../../design-system/button/link-button'
import type { Press } from '../../design-system/press/use-press'
import { SkeletonBox, SkeletonPanel } from '../../design-system/skeleton/skeleton'
import styles from './home-carousel.module.css'

interface Props {
  readonly title: string
  /** At the end of the title: leads to all of them. */
  readonly seeAll?: { readonly label: string; readonly onPress: Press }
  readonly children: readonly ReactElement[]
}

/** Cards side by side under a title, in the rewards home. */
export const HomeCarousel = ({ title, seeAll: more, children }: Props) => (
  <section className={styles.carousel}>
    <header className={styles.header}>
      <h2 className={styles.title}>{title}</h2>
      {more && <LinkButton onPress={more.onPress}>{more.label}</LinkButton>}
    </header>
    <CardStrip>{children}</CardStrip>
  </section>
)

/** Cards side by side, from edge to edge. */
export const CardStrip = ({ children }: Pick<Props, 'children'>) => (
  <ul className={styles.cards}>
    {Children.map(children, card => (
      <li>{card}</li>
    ))}
  </ul>
)

/** Holds the place of cards of this size. */
export const HomeCarouselSkeleton = ({ width, height }: { width: number; height: number }) => (
  <SkeletonPanel className={styles.carousel}>
    <div className={styles.header}>
      <SkeletonBox width="60%" height={24} />
    </div>
    <div className={styles.cards}>
      <SkeletonBox width={width} height={height} radius={20} />
      <SkeletonBox width={width} height={height} radius={20} />
      <SkeletonBox width={width} height={height} radius={20} />
    </div>
  </SkeletonPanel>
)
