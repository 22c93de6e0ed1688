import { useCopy } from '../../../copies/use-copy'
import { get } from '../../../host-bridge/backend-request'
import { array, nested, record } from '../../../records'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { useBackendQuery } from '../../../screen-kit/use-backend-query'
import { BillPaymentsHomeModuleCopies } from '../copies'
import { type BillsMarket, useMarket } from '../market'
import { BillPaymentRecordModel, pageFields } from '../records'
import { BillCard, HubCarouselSection } from './hub-carousel-section'
import { payAgainArgs, referenceOf } from './pay-again-args'

class BillPaymentsSearchResponse extends record('BillPaymentsSearchResponse', {
  ...pageFields,
  recent: array(nested(BillPaymentRecordModel)),
}) {}

const recentPayments = ({ api }: BillsMarket) =>
  get(api, 'bill-payments/api/v1/devices/services/payments/search?service_type=bill', BillPaymentsSearchResponse)

/** The user's recent payments. Tapping one opens a form to pay the same bill again. */
export function PayAgainSection({ isOpen }: { isOpen: boolean }) {
  const copy = useCopy(BillPaymentsHomeModuleCopies)
  const { page } = usePage()
  const market = useMarket()
  const { data, ...query } = useBackendQuery(recentPayments(market))

  return (
    <HubCarouselSection
      title={copy.payAgain}
      query={{ ...query, data: data?.recent }}
      renderItem={(payment, index) => (
        <BillCard
          key={index}
          biller={payment.service}
          title={payment.service.name.toLowerCase()}
          onPress={
            isOpen
              ? () =>
                  page.open(market.route('bill_payments/data'), {
                    argument: payAgainArgs(payment),
                    transition: 'right',
                  })
              : undefined
          }
        >
          {referenceOf(payment)}
        </BillCard>
      )}
    />
  )
}
