import { useCopy } from '../../../copies/use-copy'
import { DsButton } from '../../../design-system/button/ds-button'
import { DsCard } from '../../../design-system/card/ds-card'
import { EmptyView } from '../../../design-system/empty/empty-view'
import { isZeroAmount } from '../../../design-system/money/is-zero-amount'
import { SkeletonBox, SkeletonBoxList, SkeletonPanel } from '../../../design-system/skeleton/skeleton'
import { colorForToken } from '../../../design-system/tokens/colors'
import { ValueRow } from '../../../design-system/value-row/value-row'
import { refetchOnReturn } from '../../../host-bridge/device'
import { sendToHost } from '../../../host-bridge/host-messages'
import { track } from '../../../host-bridge/tracking'
import { useTrackChange } from '../../../screen-kit/navigation/use-page'
import { BillingHomeModuleCopies } from '../copies'
import { downloadPdf } from '../download-pdf'
import type { StatementProps } from './billing-summary-screen'
import { HelpEntry } from './help-entry'
import type { StatementMarket } from './market'
import { MovementsSection } from './movements-section'
import type { BillingSummary, StatementDataRow } from './records'
import styles from './summary-view.module.css'

/** The summary of a billing period, with the transactions below. */
export function SummaryView({ market, statement, isBlurred }: StatementProps & { isBlurred: boolean }) {
  const copy = useCopy(market.copies)
  const { summary, state } = statement

  return (
    <div className={styles.view} data-blurred={isBlurred || undefined}>
      {state === 'billingSummaryEmptyMovements' ? (
        <EmptyView
          text={copy.emptyMonthMovementsTitle}
          imageKey="ZELPY-CARD-STATEMENT-WITHOUT-MOVEMENTS"
          imageSize={160}
        />
      ) : (
        <DsCard className={styles.card} shadow="soft" padding={24}>
          {summary ? <SummaryDetails market={market} summary={summary} /> : <SummarySkeleton market={market} />}
        </DsCard>
      )}
      {!summary && (
        <div className={styles.pay}>
          <SkeletonBox height={48} radius={24} />
        </div>
      )}
      {summary?.paymentEnabled && state === 'billingWithSummary' && (
        <div className={styles.pay}>
          <DsButton size="medium" onPress={summary.aplState === 'operative' ? payCard : undefined}>
            {copy.buttonPayTitle}
          </DsButton>
        </div>
      )}
      {(state ? state === 'billingWithSummary' : market.preloadMovements) && (
        <MovementsSection market={market} statement={statement} isLocked={isBlurred} />
      )}
    </div>
  )
}

function payCard() {
  track('ZELP_STATEMENT_GO_TO_PAY_CARD_PRESSED')
  return refetchOnReturn(sendToHost('goToPayCard'))
}

interface DetailsProps {
  readonly market: StatementMarket
  readonly summary: BillingSummary
}

function SummaryDetails({ market, summary }: DetailsProps) {
  const { periodDetail = [], statementDetail, paymentBillInformation = [], helpInformation = [] } = summary
  const [start] = periodDetail
  const end = periodDetail.at(-1)
  const [help] = helpInformation

  return (
    <div className={styles.details}>
      {start && end && (
        <dl className={styles.period}>
          <PeriodDate detail={start} />
          <PeriodDate detail={end} />
        </dl>
      )}
      <Rows rows={statementDetail?.rows} />
      <Rows rows={paymentBillInformation} />
      <DownloadButton market={market} summary={summary} />
      {market.withProgressNote && <ProgressNote summary={summary} />}
      {help && (
        <div className={styles.help}>
          <HelpEntry market={market} help={help} />
        </div>
      )}
    </div>
  )
}

const PeriodDate = ({ detail: { name, value } }: { detail: StatementDataRow }) => (
  <div>
    <dt>{name}</dt>
    <dd>{value}</dd>
  </div>
)

const Rows = ({ rows = [] }: { rows: readonly StatementDataRow[] | undefined }) =>
  rows.length > 0 && (
    <dl className={styles.rows}>
      {Array.from(rows.entries(), ([index, { name, value, color }]) => (
        <ValueRow key={index} label={name} valueColor={colorForToken(color)}>
          {value}
        </ValueRow>
      ))}
    </dl>
  )

/** Downloads the statement as a PDF. Hidden until the billing period has ended. */
function DownloadButton({ market: { copies, events }, summary }: DetailsProps) {
  const copy = useCopy(copies)
  const { openBill, aplState, periods } = summary
  const { actual } = periods
  const isAvailable = Boolean(actual.code) && !openBill
  useTrackChange(summary, () => {
    const event = isAvailable ? events.withInvoice : events.withoutInvoice
    if (event) track(event, { YEAR: String(actual.year), MONTH: String(actual.month) })
  })

  return (
    isAvailable && (
      <DsButton
        variant="secondary"
        size="medium"
        onPress={aplState === 'operative' ? () => downloadPdf(actual) : undefined}
      >
        {copy.buttonDownloadPdfTitle}
      </DsButton>
    )
  )
}

function ProgressNote({ summary: { openBill, paymentBillInformation = [] } }: { summary: BillingSummary }) {
  const copy = useCopy(BillingHomeModuleCopies)
  const amountDue = paymentBillInformation.at(-1)
  if (!openBill || !amountDue) return null

  return (
    <p className={styles.note}>
      {isZeroAmount(amountDue.value)
        ? copy.disclaimerPresentInprogressWithoutMovements
        : copy.disclaimerPresentInprogressWithMovements}
    </p>
  )
}

/** As tall as the summary of the current period, so that the pay button doesn't move when the summary has loaded. */
const SummarySkeleton = ({ market: { withProgressNote } }: { market: StatementMarket }) => (
  <SkeletonPanel className={styles.details}>
    <SkeletonBoxList count={withProgressNote ? 8 : 7} spacing={18} height={12} />
    <SkeletonBox height={20} radius={24} />
  </SkeletonPanel>
)
