import { useCallback, useState } from 'react'
import { useCopy } from '../../../copies/use-copy'
import { EmptyView } from '../../../design-system/empty/empty-view'
import { CachedUrlImage } from '../../../design-system/image/cached-url-image'
import { ListItem, ListItemText } from '../../../design-system/list-item/list-item'
import { PaginatedList } from '../../../screen-kit/paginated-list'
import { Screen } from '../../../screen-kit/screen/screen'
import { usePaginatedQuery } from '../../../screen-kit/use-paginated-query'
import { BillPaymentsHistoryModuleCopies } from '../copies'
import { useMarket } from '../market'
import { loadNextPage } from '../numbered-pages'
import type { SavedBillModel } from '../records'
import { RowsSkeleton } from '../rows-skeleton'
import { PaymentDetailSheet } from './payment-detail-sheet'
import { type PaymentHistoryItemModel, paymentRecordPages } from './payment-records'

/** The user's payments, or only those of one saved bill. */
export default function PaymentHistoryScreen({ input: bill }: { input: SavedBillModel | undefined }) {
  const copy = useCopy(BillPaymentsHistoryModuleCopies)
  const payments = usePaginatedQuery(paymentRecordPages(useMarket(), bill))
  const [selected, setSelected] = useState<PaymentHistoryItemModel>()
  const renderPayment = useCallback(
    (payment: PaymentHistoryItemModel) => <HistoryRow payment={payment} onPress={() => setSelected(payment)} />,
    [],
  )

  return (
    <Screen
      shrinking
      fullWidth
      title={copy.title}
      subtitle={bill && `${copy.description} ${bill.service.name}`}
      onEndReached={loadNextPage(payments)}
    >
      <PaginatedList
        query={payments}
        renderItem={renderPayment}
        loading={<RowsSkeleton count={10} />}
        empty={<EmptyView imageKey="ZELPY-BILL-PAYMENTS-PAYMENT-HISTORY-ERROR" text={copy.emptyMessage} />}
        errorTexts={{ subtitle: copy.errorMessage, retry: copy.retry }}
      />
      <PaymentDetailSheet payment={selected} onClose={() => setSelected(undefined)} />
    </Screen>
  )
}

const HistoryRow = ({ payment, onPress }: { payment: PaymentHistoryItemModel; onPress: () => void }) => (
  <ListItem
    divider={false}
    paddingBlock="8px"
    leading={<CachedUrlImage url={payment.iconUrl} width={32} height={32} />}
    value={<ListItemText align="end">{payment.amount}</ListItemText>}
    onPress={onPress}
  >
    <ListItemText maxLines={2}>{payment.title}</ListItemText>
    <ListItemText kind="lineTwo">{payment.date}</ListItemText>
  </ListItem>
)
