import { Children, type ReactElement } from 'react'
import { LinkButton } from '../../design-system/button/link-button'
import type { PressHandler } from '../../design-system/press/use-press'
import { SkeletonBox, SkeletonPanel } from '../../design-system/skeleton/skeleton'
import styles from './home-carousel.module.css'

interface Props {
  readonly title: string
  /** A link next to the title that opens the complete list. */
  readonly seeAll?: { readonly label: string; readonly onPress: PressHandler }
  readonly children: readonly ReactElement[]
}

/** A section of the rewards home page: a title above a horizontal list of cards. */
export const HomeCarousel = ({ title, seeAll, children }: Props) => (
  <section className={styles.carousel}>
    <header className={styles.header}>
      <h2 className={styles.title}>{title}</h2>
      {seeAll && <LinkButton onPress={seeAll.onPress}>{seeAll.label}</LinkButton>}
    </header>
    <HorizontalCardList>{children}</HorizontalCardList>
  </section>
)

export const HorizontalCardList = ({ children }: Pick<Props, 'children'>) => (
  <ul className={styles.cards}>
    {Children.map(children, card => (
      <li>{card}</li>
    ))}
  </ul>
)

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
