import { useCopy } from '../../copies/use-copy'
import { DsButton } from '../../design-system/button/ds-button'
import { ListItem, ListItemText } from '../../design-system/list-item/list-item'
import { NotificationBanner } from '../../design-system/notification-banner/notification-banner'
import { track } from '../../host-bridge/tracking'
import { AsyncView } from '../../screen-kit/async-view'
import { useHostReply } from '../../screen-kit/mutations/use-host-reply'
import { usePage, useTrackView } from '../../screen-kit/navigation/use-page'
import { Screen } from '../../screen-kit/screen/screen'
import { useBackendQuery } from '../../screen-kit/use-backend-query'
import styles from './details-screen.module.css'
import { events } from './events'
import { LoanErrorView } from './loan-error-view'
import { useMarket } from './market'
import { LoanConfirmationRequest, type LoanDetails, type RequestedLoanAmount } from './records'
import { loanDetails } from './requests'

/** Terms of the selected loan. The user accepts the terms by authenticating in the host. */
export default function LoanDetailsScreen({ input: loan }: { input: RequestedLoanAmount }) {
  const market = useMarket()
  const copy = useCopy(market.copies.details)
  return (
    <AsyncView query={useBackendQuery(loanDetails(market, loan))} renderError={() => <LoanErrorView texts={copy} />}>
      {details => <Conditions loan={loan} details={details} />}
    </AsyncView>
  )
}

interface ConditionsProps {
  readonly loan: RequestedLoanAmount
  readonly details: LoanDetails
}

function Conditions({ loan, details: { title, disclaimer, summary } }: ConditionsProps) {
  const market = useMarket()
  const copy = useCopy(market.copies.details)
  const { page } = usePage()
  useTrackView(events.detailsViewed)

  const { authenticate, authenticated } = market.messages
  const startAuthentication = useHostReply(authenticate, authenticated, () =>
    page.open(`${market.module}/summary`, { argument: new LoanConfirmationRequest(loan) }),
  )
  const confirm = () => {
    track(events.detailsSubmitted)
    return startAuthentication()
  }

  return (
    <Screen title={title} footer={<DsButton onPress={confirm}>{copy.confirmButtonText}</DsButton>}>
      <NotificationBanner icon="info">{disclaimer}</NotificationBanner>
      <div className={styles.summary}>
        {Array.from(summary.entries(), ([index, { description, value }]) => (
          <ListItem
            key={index}
            divider={index < summary.length - 1}
            paddingInline="0"
            value={<span className={styles.value}>{value}</span>}
          >
            <ListItemText maxLines={1} color="var(--inkStandard)">
              {description}
            </ListItemText>
          </ListItem>
        ))}
      </div>
    </Screen>
  )
}
