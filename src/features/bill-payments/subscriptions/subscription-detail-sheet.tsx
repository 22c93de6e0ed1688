import { useCopy } from '../../../copies/use-copy'
import { DsCard } from '../../../design-system/card/ds-card'
import { ListItem, ListItemText } from '../../../design-system/list-item/list-item'
import { DetailsCard } from '../../../design-system/result/details-card'
import { HelpButton, StatusDetailSheet } from '../status-detail-sheet'
import { BillPaymentsMySubscriptionsDetailCopies } from '../subscriptions-copies'
import type { SubscriptionRecord } from './subscription-payments'

interface Props {
  readonly payment: SubscriptionRecord | undefined
  readonly onClose: () => void
}

/** Details of a payment to a subscription service, including the cashback. */
export function SubscriptionDetailSheet({ payment, onClose }: Props) {
  const copy = useCopy(BillPaymentsMySubscriptionsDetailCopies)

  return (
    <StatusDetailSheet
      details={
        payment && {
          iconUrl: payment.urlImage,
          title: payment.storeName,
          amount: payment.amount,
          status: { text: copy.subscriptionStatus, color: 'var(--positiveText)' },
        }
      }
      closeButton
      onClose={onClose}
      button={<HelpButton>{copy.needHelp}</HelpButton>}
    >
      {payment && (
        <>
          <DetailsCard
            large
            details={[
              [copy.transactionDate, payment.detailDate],
              [copy.paymentMethod, copy.paymentMethodValue],
              [copy.brand, payment.storeName],
              [copy.numberReference, payment.referenceNumber],
            ]}
          />
          <DsCard color="transparent" borderColor="var(--coreBordersBorderTransparent)">
            <ListItem
              divider={false}
              background="transparent"
              paddingInline="24px"
              paddingBlock="24px"
              value={<ListItemText color="var(--brandText)">{payment.cashbackAmount}</ListItemText>}
            >
              <ListItemText>{copy.cashback}</ListItemText>
            </ListItem>
          </DsCard>
        </>
      )}
    </StatusDetailSheet>
  )
}
