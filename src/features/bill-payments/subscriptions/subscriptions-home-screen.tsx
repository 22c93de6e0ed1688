import { useCallback, useState } from 'react'
import { useCopy } from '../../../copies/use-copy'
import { DsCard } from '../../../design-system/card/ds-card'
import { EmptyView } from '../../../design-system/empty/empty-view'
import { CachedUrlImage } from '../../../design-system/image/cached-url-image'
import { ListItem, ListItemText, SkeletonListItem } from '../../../design-system/list-item/list-item'
import { MonthNavigator, MonthNavigatorSkeleton } from '../../../design-system/month-navigator/month-navigator'
import { SkeletonBox } from '../../../design-system/skeleton/skeleton'
import { PageErrorView } from '../../../screen-kit/error-view'
import { PaginatedList } from '../../../screen-kit/paginated-list'
import { Screen } from '../../../screen-kit/screen/screen'
import { usePaginatedQuery } from '../../../screen-kit/use-paginated-query'
import { useMarket } from '../market'
import { loadNextPage } from '../numbered-pages'
import { BillPaymentsMySubscriptionsModuleCopies } from '../subscriptions-copies'
import { SubscriptionDetailSheet } from './subscription-detail-sheet'
import { type SubscriptionRecord, subscriptionPages } from './subscription-payments'
import styles from './subscriptions-home-screen.module.css'

/** The user's payments to subscription services, by month. */
export default function SubscriptionsHomeScreen() {
  const copy = useCopy(BillPaymentsMySubscriptionsModuleCopies)
  const market = useMarket()
  const [month, setMonth] = useState(() => subscriptionPages(market))
  const payments = usePaginatedQuery(month)
  const [selected, setSelected] = useState<SubscriptionRecord>()
  const renderPayment = useCallback(
    (payment: SubscriptionRecord) => <SubscriptionRow payment={payment} onPress={() => setSelected(payment)} />,
    [],
  )

  if (payments.status === 'failed') {
    const texts = {
      errorTitle: copy.errorTitle,
      errorSubtitle: copy.errorSubtitle,
      errorRetry: copy.buttonRetry,
      errorExit: copy.buttonExit,
    }
    return <PageErrorView texts={texts} retry={payments.reset} />
  }

  const { firstPage } = payments
  const monthButton = (date: string | undefined) => ({
    label: date?.split('-')[0],
    onPress: () => setMonth(subscriptionPages(market, date)),
  })

  return (
    <Screen
      // Remounts the screen when the month changes, to reset the scroll position.
      key={String(month.key)}
      shrinking
      fullWidth
      title={copy.title}
      subtitle={copy.subtitle}
      onEndReached={loadNextPage(payments)}
    >
      {!firstPage ? (
        <SkeletonBox className={styles.total} height={totalHeight} />
      ) : payments.items.length === 0 ? (
        <div style={{ blockSize: totalHeight }} />
      ) : (
        <DsCard className={styles.total} color="var(--surfaceSecondary)">
          <ListItem
            divider={false}
            background="transparent"
            paddingInline="24px"
            paddingBlock="20px"
            value={<ListItemText font="var(--text14Bold)">{firstPage.totalAmount}</ListItemText>}
          >
            <ListItemText font="var(--text12Regular)">{copy.amountTotal}</ListItemText>
          </ListItem>
        </DsCard>
      )}
      <div className={styles.months}>
        {firstPage ? (
          <MonthNavigator
            title={firstPage.actualMonth}
            previous={monthButton(firstPage.previousMonth)}
            next={monthButton(firstPage.nextMonth)}
          />
        ) : (
          <MonthNavigatorSkeleton />
        )}
      </div>
      <PaginatedList
        query={payments}
        renderItem={renderPayment}
        loading={<SkeletonListItem count={8} leading />}
        loadingMore={<SkeletonListItem leading />}
        empty={<EmptyView imageSize={116} text={copy.emptyMessage} />}
        errorTexts={{ subtitle: copy.movementsErrorTitle, retry: copy.movementsErrorRetry }}
      />
      <SubscriptionDetailSheet payment={selected} onClose={() => setSelected(undefined)} />
    </Screen>
  )
}

/** Height of the total amount. The space is reserved even without a total, to prevent layout shift. */
const totalHeight = 'calc(40px + 1rem)'

const SubscriptionRow = ({ payment, onPress }: { payment: SubscriptionRecord; onPress: () => void }) => (
  <ListItem
    size="large"
    divider={false}
    leading={<CachedUrlImage url={payment.urlImage} width={48} height={48} />}
    value={
      <span className={styles.amounts}>
        <ListItemText align="end">{payment.amount}</ListItemText>
        <ListItemText align="end" font="var(--text12Regular)" color="var(--brandText)">
          {payment.cashbackAmount}
        </ListItemText>
      </span>
    }
    onPress={onPress}
  >
    <ListItemText maxLines={1}>{payment.storeName}</ListItemText>
    <ListItemText kind="lineTwo" maxLines={1}>
      {payment.date}
    </ListItemText>
  </ListItem>
)
