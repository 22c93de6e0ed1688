import { currentCopyLanguage } from '../../../copies/language'
import { useCopy } from '../../../copies/use-copy'
import { DsCard } from '../../../design-system/card/ds-card'
import { parseIsoDay } from '../../../design-system/dates/iso-date'
import { ListItem, ListItemText } from '../../../design-system/list-item/list-item'
import { AmountFormatter } from '../../../design-system/money/amount-formatter'
import { DetailsCard } from '../../../design-system/result/details-card'
import { useCountry } from '../../../screen-kit/navigation/use-page'
import { BillPaymentsSaveBillModuleCopies } from '../copies'
import type { SavedBillModel } from '../records'
import { HelpButton, StatusDetailSheet, useStatusLabel } from '../status-detail-sheet'
import { useHourlyClock } from '../use-hourly-clock'
import { savedBillStatusOf } from './due-state'

type BillHandler = (bill: SavedBillModel) => void

interface Props {
  readonly bill: SavedBillModel | undefined
  readonly onClose: () => void
  readonly onPay: BillHandler
  readonly onHistory: BillHandler
  readonly onEdit: BillHandler
}

/** Details of a saved bill, with buttons to pay or edit the bill and to show its payments. */
export function SavedBillDetailSheet({ bill, onClose, onPay, onHistory, onEdit }: Props) {
  const copy = useCopy(BillPaymentsSaveBillModuleCopies)
  const { currency } = useCountry()
  const now = useHourlyClock()
  const dueDate = parseIsoDay(bill?.dueDate)
  const ownStatus = useStatusLabel(bill?.status)
  const overdue = { text: copy.paidExpire, color: 'var(--errorText)' }
  const dueStatus = {
    paid: { text: copy.paid, color: 'var(--positiveText)' },
    paidPending: { text: copy.paidPending, color: 'var(--errorText)' },
    paidPendingWarning: overdue,
    paidExpire: overdue,
    unknown: overdue,
  }

  const closeAnd = (handler: BillHandler) => () => {
    if (!bill) return
    onClose()
    handler(bill)
  }
  const actions: [label: string, handler: BillHandler][] = [
    [copy.buttonHistory, onHistory],
    [copy.buttonEditService, onEdit],
  ]
  if (bill && bill.dueAmount > 0) actions.unshift([copy.buttonPayService, onPay])

  return (
    <StatusDetailSheet
      details={
        bill && {
          iconUrl: bill.service.iconUrl,
          title: bill.service.title,
          amount: AmountFormatter(bill.dueAmount, currency),
          status: bill.status === 'ACTIVE' ? dueStatus[savedBillStatusOf(bill, now)] : ownStatus,
        }
      }
      onClose={onClose}
      button={<HelpButton>{copy.buttonNeedHelp}</HelpButton>}
    >
      {bill && (
        <>
          <DetailsCard
            large
            details={[
              [copy.createDate, bill.createdAt],
              [copy.dueDate, dueDate?.toLocaleDateString(currentCopyLanguage, { dateStyle: 'medium' }) ?? bill.dueDate],
            ]}
          />
          <DsCard color="transparent" borderColor="var(--coreBordersBorderTransparent)">
            {actions.map(([label, handler], index) => (
              <ListItem key={label} chevron divider={index < actions.length - 1} onPress={closeAnd(handler)}>
                <ListItemText>{label}</ListItemText>
              </ListItem>
            ))}
          </DsCard>
        </>
      )}
    </StatusDetailSheet>
  )
}
