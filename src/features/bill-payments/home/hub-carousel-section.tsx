import type { ReactNode } from 'react'
import { useCopy } from '../../../copies/use-copy'
import { LinkButton } from '../../../design-system/button/link-button'
import { EmptyView } from '../../../design-system/empty/empty-view'
import { CachedUrlImage } from '../../../design-system/image/cached-url-image'
import { OptionCard, OptionCardSkeleton } from '../../../design-system/option-card/option-card'
import { InlineErrorMessage } from '../../../screen-kit/inline-error-message'
import { BillPaymentsHomeModuleCopies } from '../copies'
import type { BillServiceModel } from '../records'
import styles from './hub-carousel-section.module.css'

interface Props<Item> {
  readonly title: string
  readonly query: {
    readonly data: readonly Item[] | undefined
    readonly isFetching: boolean
    refetch(): Promise<unknown>
  }
  readonly renderItem: (item: Item, index: number) => ReactNode
  readonly onViewAll?: () => void
}

/** A horizontally scrolling row of cards, with loading, empty and error states. */
export function HubCarouselSection<Item>({ title, query, renderItem, onViewAll }: Props<Item>) {
  const { data, isFetching, refetch } = query
  const copy = useCopy(BillPaymentsHomeModuleCopies)

  return (
    <section className={styles.section}>
      <header className={styles.header}>
        <h2>{title}</h2>
        {onViewAll && (
          <LinkButton font="var(--text14Regular)" onPress={onViewAll}>
            {copy.viewAll}
          </LinkButton>
        )}
      </header>
      {isFetching && !data ? (
        <div className={styles.cards}>
          {[0, 1, 2, 3, 4].map(index => (
            <OptionCardSkeleton key={index} />
          ))}
        </div>
      ) : data?.length ? (
        <div className={styles.cards}>{data.map(renderItem)}</div>
      ) : data ? (
        <EmptyView
          imageKey="ZELPY-BILL-PAYMENTS-PAYMENT-HISTORY-ERROR"
          imageSize={72}
          text={copy.carouselEmptyDataMessage}
        />
      ) : (
        <InlineErrorMessage texts={{ subtitle: copy.errorSubtitle, retry: copy.buttonRetry }} retry={refetch} />
      )}
    </section>
  )
}

interface CardProps {
  readonly biller: BillServiceModel
  readonly title: string
  readonly children: ReactNode
  readonly onPress: (() => void) | undefined
}

/** A card for a bill. If the biller is unavailable, the card shows a padlock and can't be tapped. */
export const BillCard = ({ biller, title, children, onPress }: CardProps) => (
  <OptionCard
    title={title}
    image={<CachedUrlImage url={biller.iconUrl} width={48} height={48} />}
    locked={!biller.isAvailable}
    onPress={biller.isAvailable ? onPress : undefined}
  >
    {children}
  </OptionCard>
)
