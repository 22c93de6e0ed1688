import { useCopy } from '../../../copies/use-copy'
import { DsButton } from '../../../design-system/button/ds-button'
import { DsIcon } from '../../../design-system/icons/ds-icon'
import { NotificationBanner } from '../../../design-system/notification-banner/notification-banner'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { Screen } from '../../../screen-kit/screen/screen'
import { BillPaymentsHomeModuleCopies } from '../copies'
import { useEdition } from '../edition'
import { useRemoteConfig } from '../remote-config'
import { ServiceSearchState } from '../services-list/billers'
import { ServiceSearchRouteArgs } from '../services-list/route-args'
import { useNow } from '../use-now'
import styles from './bill-payments-home-page.module.css'
import { CategoriesSection } from './categories-section'
import { hubStateAt } from './hub-state'
import { PayAgainSection } from './pay-again-section'
import { SavedBillsSection } from './saved-bills-section'
import { ServiceSearchEntry } from './service-search-entry'

/** Where bills are paid: by a search, by their category, again, or as saved. */
export default function BillPaymentsHomePage() {
  const copy = useCopy(BillPaymentsHomeModuleCopies)
  const { page } = usePage()
  const { route } = useEdition()
  const { data: config } = useRemoteConfig()
  const time = useNow()
  const arrival = page.getOrCreate(`hour of arrival on ${time.toDateString()}`, () => time.getHours())
  // Who came too early is let in at the hour, and nobody who is in is shut out.
  const atArrival = hubStateAt(arrival, config)
  const now = atArrival.isOpen ? atArrival : hubStateAt(time.getHours(), config)
  // A configuration that arrives after the page was shown doesn't move the search and the categories.
  const first = page.getOrCreate('first state', () => now)
  const hub = { ...now, rechargesCategoryEnabled: first.rechargesCategoryEnabled }
  const notice = !hub.isOpen && (
    <NotificationBanner
      type="alert"
      icon={<DsIcon name="danger" color="var(--accentWarning)" />}
      title={copy.billPaymentRestrictionTitle}
    >
      {copy.billPaymentRestrictionDescription} {hub.restrictionText}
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
    <Screen shrinking fullWidth title={copy.title} footer={first.isOpen && notice}>
      {!first.isOpen && notice && <div className={styles.notice}>{notice}</div>}
      <div className={styles.section} data-closed={!hub.isOpen || undefined}>
        <div className={styles.search}>
          <ServiceSearchEntry bold onPress={hub.isOpen ? searchAll : undefined} />
        </div>
        <CategoriesSection
          hub={hub}
          onSearch={searchAll}
          onCategory={({ id, name }) =>
            openBillers({ searchLabel: copy.searchByService, category: String(id), title: name })
          }
        />
      </div>
      <div className={styles.made}>
        <h2>{copy.paymentsMade}</h2>
        <DsButton
          size="xsmall"
          fitContent
          onPress={() => page.open(route('bill_payments/history'), { transition: 'right' })}
        >
          {copy.seePaymentHistory}
        </DsButton>
      </div>
      <div className={styles.section} data-closed={!hub.isOpen || undefined}>
        {hub.payAgainEnabled && <PayAgainSection isOpen={hub.isOpen} />}
        {hub.myServicesV2Enabled && <SavedBillsSection isOpen={hub.isOpen} />}
      </div>
    </Screen>
  )
}
