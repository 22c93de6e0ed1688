import { useTexts } from '../../../copies/use-copy'
import { DsButton } from '../../../design-system/button/ds-button'
import { AmountFormatter } from '../../../design-system/money/amount-formatter'
import { NotificationBanner } from '../../../design-system/notification-banner/notification-banner'
import { DetailsCard } from '../../../design-system/result/details-card'
import { track } from '../../../host-bridge/tracking'
import { useBackHandler, usePage, useTrackView } from '../../../screen-kit/navigation/use-page'
import { Screen } from '../../../screen-kit/screen/screen'
import { pocketParams } from '../events'
import type { PocketTransactionArgs } from './records'
import styles from './summary-screen.module.css'
import { transferConfigs } from './transfer-configs'

/** Shows a summary of the transfer, and asks the user to confirm it. */
export default function SummaryScreen({ input }: { input: PocketTransactionArgs }) {
  const { amount, pocket, pocketName, traceabilityId, userAccountCode, kind } = input
  const { events, summaryTexts } = transferConfigs[kind]
  const { page, country } = usePage()
  const copy = summaryTexts(useTexts(), pocketName, accountLabel(userAccountCode))

  const trackAction = (ACTION: 'BACK' | 'CONTINUE') =>
    track(events.summaryAction, { ...pocketParams(pocket), ACTION, TRACEABILITY_ID: traceabilityId })
  const confirm = () => {
    trackAction('CONTINUE')
    page.open('pockets/status_summary_detail', { argument: input, transition: 'right' })
  }
  useTrackView(events.summaryViewed)
  useBackHandler(() => {
    trackAction('BACK')
    page.close()
  })

  return (
    <Screen compact title={copy.navBarTitle} footer={<DsButton onPress={confirm}>{copy.confirm}</DsButton>}>
      <h2 className={styles.title}>{copy.title}</h2>
      <p className={styles.subtitle}>{copy.subtitle}</p>
      <dl className={styles.total}>
        <dt>{copy.totalAmount}</dt>
        <dd>{AmountFormatter(amount, country.currency)}</dd>
      </dl>
      {copy.notification && <NotificationBanner icon="info">{copy.notification}</NotificationBanner>}
      <h3 className={styles.detail}>{copy.detail}</h3>
      <DetailsCard large details={copy.details} />
    </Screen>
  )
}

/** Shows only the last four digits of an account number. */
const accountLabel = (code: string) => `ZeltoCuenta *${code.length < 4 ? '' : code.slice(-4)}`
