import { useCallback, useState } from 'react'
import { useCopy } from '../../../copies/use-copy'
import { DsButton } from '../../../design-system/button/ds-button'
import { EmptyView } from '../../../design-system/empty/empty-view'
import { SkeletonBoxList } from '../../../design-system/skeleton/skeleton'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { PaginatedList } from '../../../screen-kit/paginated-list'
import { Screen } from '../../../screen-kit/screen/screen'
import { usePaginatedQuery } from '../../../screen-kit/use-paginated-query'
import { BillPaymentsSaveBillModuleCopies } from '../copies'
import { useMarket } from '../market'
import { loadNextPage } from '../numbered-pages'
import { billDataArgs, type SavedBillModel } from '../records'
import { ServiceSearchState } from '../services-list/billers'
import { ServiceSearchRouteArgs } from '../services-list/route-args'
import { SavedBillCard } from './saved-bill-card'
import { SavedBillDetailSheet } from './saved-bill-detail-sheet'
import { savedBillPages } from './saved-bills'
import styles from './saved-services-screen.module.css'

export default function SavedServicesScreen() {
  const copy = useCopy(BillPaymentsSaveBillModuleCopies)
  const { page } = usePage()
  const market = useMarket()
  const bills = usePaginatedQuery(savedBillPages(market))
  const [selectedId, setSelectedId] = useState<string>()

  const openData = useCallback(
    (bill: SavedBillModel, kind: 'purchaseSavedBill' | 'editSavedBill') =>
      page.open(market.route('bill_payments/data'), { argument: billDataArgs(bill, kind), transition: 'right' }),
    [page, market],
  )
  const renderBill = useCallback(
    (bill: SavedBillModel) => (
      <SavedBillCard
        bill={bill}
        onDetail={() => setSelectedId(bill.billId)}
        onPay={() => openData(bill, 'purchaseSavedBill')}
      />
    ),
    [openData],
  )

  const addService = () =>
    page.open(market.route('bill_payments/list_services'), {
      argument: new ServiceSearchRouteArgs({
        query: new ServiceSearchState({ isRecurring: true }),
        searchLabel: copy.searchBarLabel,
        toSave: true,
      }),
      transition: 'right',
    })

  return (
    <Screen
      shrinking
      title={copy.title}
      subtitle={copy.subtitle}
      onEndReached={loadNextPage(bills)}
      footer={
        <DsButton variant="secondary" onPress={addService}>
          {copy.addNewService}
        </DsButton>
      }
    >
      <PaginatedList
        // Show an error instead of an incomplete list, which could hide a bill that is due.
        query={bills.status === 'failedMore' ? { ...bills, status: 'failed' } : bills}
        className={styles.cards}
        renderItem={renderBill}
        loading={<SkeletonBoxList count={10} height={38} spacing={16} />}
        empty={
          <EmptyView
            imageKey="ZELPY-BILL-PAYMENTS-PAYMENT-HISTORY-ERROR"
            title={copy.emptyTitle}
            text={copy.emptyMessage}
          />
        }
        errorTexts={{ subtitle: copy.errorSubtitle, retry: copy.buttonRetry }}
      />
      <SavedBillDetailSheet
        bill={bills.items.find(({ billId }) => billId === selectedId)}
        onClose={() => setSelectedId(undefined)}
        onPay={bill => openData(bill, 'purchaseSavedBill')}
        onEdit={bill => openData(bill, 'editSavedBill')}
        onHistory={bill => page.open(market.route('bill_payments/history'), { argument: bill, transition: 'right' })}
      />
    </Screen>
  )
}
