import { useCopy, useTexts } from '../../../copies/use-copy'
import { MonthNavigator, MonthNavigatorSkeleton } from '../../../design-system/month-navigator/month-navigator'
import { NotificationBanner } from '../../../design-system/notification-banner/notification-banner'
import { colorForToken } from '../../../design-system/tokens/colors'
import { Toolbar } from '../../../design-system/toolbar/toolbar'
import { track } from '../../../host-bridge/tracking'
import { usePage, useTrackChange, useTrackView } from '../../../screen-kit/navigation/use-page'
import { Screen } from '../../../screen-kit/screen/screen'
import { StatementErrorView } from '../statement-error-view'
import styles from './billing-summary-screen.module.css'
import { DocumentView, NoStatementYet } from './document-view'
import { type Debt, type StatementMarket, useMarket } from './market'
import type { BillingPeriod } from './records'
import { SummaryView } from './summary-view'
import { type Statement, useStatement } from './use-statement'

/** The monthly card statement, with the amount due and all transactions. */
export default function BillingSummaryScreen() {
  const market = useMarket()
  const statement = useStatement(market)
  useTrackView(market.events.opened)

  return statement.hasError ? (
    <StatementErrorView copies={market.errorCopies} retry={statement.reload} />
  ) : (
    <BillingSummaryContent market={market} statement={statement} />
  )
}

export interface StatementProps {
  readonly market: StatementMarket
  readonly statement: Statement
}

function BillingSummaryContent({ market, statement }: StatementProps) {
  const copy = useCopy(market.copies)
  const { page } = usePage()
  const { summary, state, sectionPages, selectPeriod } = statement
  const debt = summary && summary.aplState !== 'operative' ? summary.aplState : undefined
  const isLocked = market.lockedByDebt && debt !== undefined
  useTrackChange(market, ({ events }) => events.viewed && track(events.viewed))

  return (
    <Screen
      key={statement.selectionCount} // resets the scroll position when the user selects another period
      fullWidth
      pinned
      scrollDisabled={isLocked && state === 'billingWithSummary'}
      onEndReached={summary && !isLocked ? sectionPages.onEndReached : undefined}
      header={
        <>
          <Toolbar compact title={copy.navBarTitle} onBack={() => page.goBack()} />
          <div className={styles.periods}>
            {summary ? <PeriodStepper {...summary.periods} onSelect={selectPeriod} /> : <MonthNavigatorSkeleton />}
          </div>
          {debt && <DebtBanner market={market} debt={debt} />}
        </>
      }
    >
      {summary && state === 'billingSummaryHomeEmpty' ? (
        <NoStatementYet copy={copy} />
      ) : summary && state === 'billingWithoutSummary' ? (
        <DocumentView copy={copy} period={summary.periods.actual} />
      ) : (
        <SummaryView market={market} statement={statement} isBlurred={isLocked} />
      )}
    </Screen>
  )
}

interface PeriodStepperProps {
  readonly previous: BillingPeriod
  readonly actual: BillingPeriod
  readonly next: BillingPeriod
  readonly onSelect: (period: BillingPeriod) => void
}

function PeriodStepper({ previous, actual, next, onSelect }: PeriodStepperProps) {
  const step = (period: BillingPeriod) => ({
    label: period.name,
    onPress: period.enable ? () => onSelect(period) : undefined,
  })
  return (
    <MonthNavigator
      title={actual.name}
      titleColor={colorForToken(actual.color)}
      previous={step(previous)}
      next={step(next)}
    />
  )
}

function DebtBanner({ market, debt }: { market: StatementMarket; debt: Debt }) {
  const texts = useTexts()
  const isLight = debt === 'light'
  return (
    <div className={styles.debt}>
      <NotificationBanner
        type={isLight ? 'alert' : 'error'}
        icon="filledDanger"
        iconColor={isLight ? 'var(--warningStrong)' : 'var(--negativeStrong)'}
      >
        {market.debtText(debt, texts)}
      </NotificationBanner>
    </div>
  )
}
