import { useCopy } from '../../../copies/use-copy'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { useBackendQuery } from '../../../screen-kit/use-backend-query'
import { BillPaymentsHomeModuleCopies } from '../copies'
import { useMarket } from '../market'
import { billDataArgs } from '../records'
import { savedBillsPage } from '../saved-services/saved-bills'
import { BillCard, HubCarouselSection } from './hub-carousel-section'

/** The first ten saved bills. Tapping one opens a form to pay the bill. */
export function SavedBillsSection({ isOpen }: { isOpen: boolean }) {
  const copy = useCopy(BillPaymentsHomeModuleCopies)
  const { page } = usePage()
  const market = useMarket()
  const { data, ...query } = useBackendQuery(savedBillsPage(market, 1))

  return (
    <HubCarouselSection
      title={copy.saveBill}
      query={{ ...query, data: data?.payments }}
      onViewAll={
        isOpen ? () => page.open(market.route('bill_payments/save_services'), { transition: 'right' }) : undefined
      }
      renderItem={bill => (
        <BillCard
          key={bill.billId}
          biller={bill.service}
          title={bill.service.name}
          onPress={
            isOpen
              ? () =>
                  page.open(market.route('bill_payments/data'), {
                    argument: billDataArgs(bill, 'purchaseSavedBill'),
                    transition: 'right',
                  })
              : undefined
          }
        >
          {bill.alias}
        </BillCard>
      )}
    />
  )
}
