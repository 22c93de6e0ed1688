import { useEffect } from 'react'
import { useCopy } from '../../../copies/use-copy'
import { showInfoAlert } from '../../../host-bridge/alerts'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { BillPaymentsGiftCardsHomeModuleCopies } from '../gift-cards-copies'
import { useMarket } from '../market'
import { type BillPaymentsRemoteConfig, useRemoteConfig } from '../remote-config'
import { ServiceSearchState } from '../services-list/billers'
import { CategoryHome } from '../services-list/category-home'

const giftCards = new ServiceSearchState({ category: '11', useWallet: true })

export default function GiftCardsHomeScreen() {
  const copy = useCopy(BillPaymentsGiftCardsHomeModuleCopies)
  const { page } = usePage()
  const { route } = useMarket()
  const { data: config } = useRemoteConfig()
  useEffect(() => {
    if (!config?.showGiftCardsNotification || notifiedConfigs.has(config)) return
    notifiedConfigs.add(config)
    showInfoAlert(copy.notificationMessage)
  }, [config, copy])

  return (
    <CategoryHome
      title={copy.title}
      description={copy.subtitle}
      heading={copy.selectServiceLabel}
      query={giftCards}
      onSelect={brand => page.open(route('gift_cards/data'), { argument: brand, transition: 'right' })}
    />
  )
}

/** The configurations whose notification was already shown. It appears again only after the configuration has changed. */
const notifiedConfigs = new WeakSet<BillPaymentsRemoteConfig>()
