import { useState } from 'react'
import { useCopy } from '../../../copies/use-copy'
import { DsCard } from '../../../design-system/card/ds-card'
import { FeedbackView } from '../../../design-system/feedback/feedback-view'
import { ProgressTrack } from '../../../design-system/slider/progress-track'
import { ValueRow } from '../../../design-system/value-row/value-row'
import { AsyncView } from '../../../screen-kit/async-view'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { Screen } from '../../../screen-kit/screen/screen'
import { useBackendQuery } from '../../../screen-kit/use-backend-query'
import { usePaginatedQuery } from '../../../screen-kit/use-paginated-query'
import { HistoryModuleCopies, RedeemAutomaticHistoryCopies } from '../copies'
import { otherMarkets } from '../market'
import { MovementList } from '../movement-list'
import { movements } from '../requests'
import { BackendButton, isVisible } from './backend-button'
import styles from './overview-screen.module.css'
import { type AutoRedeemConfig, AutoRedeemConfirmationArgs } from './records'
import { ruleOverview } from './requests'
import { type RuleChange, RuleSheet } from './rule-sheet'

/** Shows when the user's cashback is redeemed automatically, and lists all redemptions. */
export default function OverviewScreen() {
  const copy = useCopy(RedeemAutomaticHistoryCopies)
  const { page } = usePage()
  const query = useBackendQuery(ruleOverview())
  return (
    <AsyncView
      query={query}
      renderError={retry => (
        <FeedbackView
          title={copy.errorTitle}
          subtitle={copy.errorSubtitle}
          retryLabel={copy.errorRetry}
          retry={retry}
          onBack={() => page.exit()}
        />
      )}
    >
      {overview => <Content overview={overview} />}
    </AsyncView>
  )
}

function Content({ overview }: { overview: AutoRedeemConfig }) {
  const copy = useCopy(HistoryModuleCopies)
  const { historyTitle, ruleTitle, progress, firstDetail, secondDetail } = overview
  const query = usePaginatedQuery(movements(otherMarkets, { type: 'REDEEM' }))

  return (
    <Screen fullWidth compact title={historyTitle} onEndReached={query.onEndReached}>
      <DsCard className={styles.rule} shadow="raised" color="var(--surfacePrimary)" padding={24}>
        <h2>{ruleTitle}</h2>
        <ProgressTrack value={progress} label={ruleTitle} />
        <dl>
          <ValueRow label={firstDetail.text}>{firstDetail.value}</ValueRow>
          <ValueRow label={secondDetail.text}>{secondDetail.value}</ValueRow>
        </dl>
        <Buttons overview={overview} />
      </DsCard>
      <h2 className={styles.heading}>{historyTitle}</h2>
      <MovementList query={query} texts={copy} />
    </Screen>
  )
}

function Buttons({ overview: { buttons, modal, loaderView } }: { overview: AutoRedeemConfig }) {
  const { page } = usePage()
  const [change, setChange] = useState<RuleChange>()
  const removeRule = () => setChange({ texts: modal, args: new AutoRedeemConfirmationArgs({ loaderView }) })
  const editRule = () => page.open('cashback/redeem_automatic', { argument: true, transition: 'right' })

  return (
    <div className={styles.buttons}>
      {buttons.delete && isVisible(buttons.delete) && (
        <BackendButton model={buttons.delete} variant="secondary" size="small" onPress={removeRule} />
      )}
      {buttons.update && isVisible(buttons.update) && (
        <BackendButton model={buttons.update} size="small" onPress={editRule} />
      )}
      <RuleSheet change={change} onClose={() => setChange(undefined)} />
    </div>
  )
}
