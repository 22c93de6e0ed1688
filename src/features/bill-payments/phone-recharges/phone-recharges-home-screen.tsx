import { useCopy } from '../../../copies/use-copy'
import { track } from '../../../host-bridge/tracking'
import { usePage, useTrackExit, useTrackView } from '../../../screen-kit/navigation/use-page'
import { useMarket } from '../market'
import { PhoneRechargesHomeModuleCopies } from '../phone-recharges-copies'
import { BillPaymentRecordModel, type BillServiceModel } from '../records'
import { ServiceSearchState } from '../services-list/billers'
import { CategoryHome } from '../services-list/category-home'

const recharges = new ServiceSearchState({ category: '1' })

export default function PhoneRechargesHomeScreen() {
  const copy = useCopy(PhoneRechargesHomeModuleCopies)
  const { page } = usePage()
  const { route } = useMarket()
  useTrackView('ZELP_RECHARGES_HOME_VIEWED')
  useTrackExit('ZELP_RECHARGES_HOME_ABANDONED')

  const select = (operator: BillServiceModel) => {
    track('ZELP_RECHARGES_SERVICE_SELECTED', {
      COMPANY: operator.subtitle,
      SERVICE: operator.title,
      SERVICE_SKU: operator.zlpServiceSku,
    })
    page.open(route('phone_recharges/data'), {
      argument: new BillPaymentRecordModel({ service: operator }),
      transition: 'right',
    })
  }

  return (
    <CategoryHome
      title={copy.title}
      heading={copy.operators}
      subheading={copy.selectOperators}
      query={recharges}
      onSelect={select}
    />
  )
}
