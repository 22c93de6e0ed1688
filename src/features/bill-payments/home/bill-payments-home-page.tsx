import { useCopy } from '../../../copies/use-copy'
import { DsButton } from '../../../design-system/button/ds-button'
import { DsIcon } from '../../../design-system/icons/ds-icon'
import { NotificationBanner } from '../../../design-system/notification-banner/notification-banner'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { Screen } from '../../../screen-kit/screen/screen'
import { BillPaymentsHomeModuleCopies } from '../copies'
import { useMarket } from '../market'
import { useRemoteConfig } from '../remote-config'
import { ServiceSearchState } from '../services-list/billers'
import { ServiceSearchRouteArgs } from '../services-list/route-args'
import { useHourlyClock } from '../use-hourly-clock'
import styles from './bill-payments-home-page.module.css'
import { CategoriesSection } from './categories-section'
import { homeStateAt } from './home-state'
import { PayAgainSection } from './pay-again-section'
import { SavedBillsSection } from './saved-bills-section'
import { ServiceSearchEntry } from './service-search-entry'

/** Home page of bill payments: search, categories, recent payments and saved bills. */
export default function BillPaymentsHomePage() {
  const copy = useCopy(BillPaymentsHomeModuleCopies)
  const { page } = usePage()
  const { route } = useMarket()
  const { data: config } = useRemoteConfig()
  const time = useHourlyClock()
  const hourOnOpen = page.getOrCreate(`hour when opened on ${time.toDateString()}`, () => time.getHours())
  // If the opening hours end while the page is open, payments stay available.
  const stateOnOpen = homeStateAt(hourOnOpen, config)
  const homeState = stateOnOpen.isOpen ? stateOnOpen : homeStateAt(time.getHours(), config)
  // Keep the notice where it first appears, to prevent layout shift when the configuration loads.
  const wasOpen = page.getOrCreate('initially open', () => homeState.isOpen)
  const notice = !homeState.isOpen && (
    <NotificationBanner
      type="alert"
      icon={<DsIcon name="danger" color="var(--accentWarning)" />}
      title={copy.billPaymentRestrictionTitle}
    >
      {copy.billPaymentRestrictionDescription} {homeState.restrictionText}
    </NotificationBanner>
  )

  const openBillers = (search: { searchLabel: string; category?: string; title?: string }) =>
    page.open(route('bill_payments/list_services'), {
      argument: new ServiceSearchRouteArgs({
        query: new ServiceSearchState({ category: search.category }),
        searchLabel: search.searchLabel,
        title: search.title,
      }),
      transition: 'right',
    })
  const searchAll = () => openBillers({ searchLabel: copy.searchBarLabel })

  return (
    <Screen shrinking fullWidth title={copy.title} footer={wasOpen && notice}>
      {!wasOpen && notice && <div className={styles.notice}>{notice}</div>}
      <div className={styles.section} data-closed={!homeState.isOpen || undefined}>
        <div className={styles.search}>
          <ServiceSearchEntry bold onPress={homeState.isOpen ? searchAll : undefined} />
        </div>
        <CategoriesSection
          homeState={homeState}
          onSearch={searchAll}
          onCategory={({ id, name }) =>
            openBillers({ searchLabel: copy.searchByService, category: String(id), title: name })
          }
        />
      </div>
      <div className={styles.history}>
        <h2>{copy.paymentsMade}</h2>
        <DsButton
          size="xsmall"
          fitContent
          onPress={() => page.open(route('bill_payments/history'), { transition: 'right' })}
        >
          {copy.seePaymentHistory}
        </DsButton>
      </div>
      <div className={styles.section} data-closed={!homeState.isOpen || undefined}>
        {homeState.payAgainEnabled && <PayAgainSection isOpen={homeState.isOpen} />}
        {homeState.myServicesV2Enabled && <SavedBillsSection isOpen={homeState.isOpen} />}
      </div>
    </Screen>
  )
}
