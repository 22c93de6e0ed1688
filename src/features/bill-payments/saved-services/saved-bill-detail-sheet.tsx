import { useCopy } from '../../../copies/use-copy'
import { DsCard } from '../../../design-system/card/ds-card'
import { ListItem, ListItemText } from '../../../design-system/list-item/list-item'
import { AmountFormatter } from '../../../design-system/money/amount-formatter'
import { DetailsCard } from '../../../design-system/result/details-card'
import { useCountry } from '../../../screen-kit/navigation/use-page'
import { BillPaymentsSaveBillModuleCopies } from '../copies'
import type { SavedBillModel } from '../records'
import { HelpButton, StatusDetailSheet, useStatusLabel } from '../status-detail-sheet'
import { useNow } from '../use-now'
import { savedBillStatusOf } from './due-state'

type Act = (bill: SavedBillModel) => void

interface Props {
  readonly bill: SavedBillModel | undefined
  readonly onClose: () => void
  readonly onPay: Act
  readonly onHistory: Act
  readonly onEdit: Act
}

/** One saved bill, and what can be done with it. */
export function SavedBillDetailSheet({ bill, onClose, onPay, onHistory, onEdit }: Props) {
  const copy = useCopy(BillPaymentsSaveBillModuleCopies)
  const { currency } = useCountry()
  const now = useNow()
  const ownStatus = useStatusLabel(bill?.status)
  const late = { text: copy.paidExpire, color: 'var(--errorText)' }
  const dueStatus = {
    paid: { text: copy.paid, color: 'var(--positiveText)' },
    paidPending: { text: copy.paidPending, color: 'var(--errorText)' },
    paidPendingWarning: late,
    paidExpire: late,
    unknown: late,
  }

  const after = (act: Act) => () => {
    if (!bill) return
    onClose()
    act(bill)
  }
  const actions: [label: string, act: Act][] = [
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
              [copy.dueDate, bill.dueDate],
            ]}
          />
          <DsCard color="transparent" borderColor="var(--coreBordersBorderTransparent)">
            {actions.map(([label, act], index) => (
              <ListItem key={label} chevron divider={index < actions.length - 1} onPress={after(act)}>
                <ListItemText>{label}</ListItemText>
              </ListItem>
            ))}
          </DsCard>
        </>
      )}
    </StatusDetailSheet>
  )
}
