import { useCopy } from '../../../copies/use-copy'
import { SkeletonListItem } from '../../../design-system/list-item/list-item'
import { colorForToken } from '../../../design-system/tokens/colors'
import { AsyncView } from '../../../screen-kit/async-view'
import { useCountry } from '../../../screen-kit/navigation/use-page'
import { Screen } from '../../../screen-kit/screen/screen'
import { useBackendQuery } from '../../../screen-kit/use-backend-query'
import { BenefitPrograms } from '../benefits/benefit-programs'
import type { CashbackRemoteConfig } from '../cashback-configuration'
import { HomeLimitCopies, RewardsHomeModuleCopies } from '../copies'
import { settingsFor } from '../country-settings'
import { MissionsCarousel } from '../missions/missions-carousel'
import { PromotionsCarousel } from '../promotions/promotions-carousel'
import type { CashbackAccountStatus } from '../records'
import { CashbackRedeemSheet } from '../redeem/cashback-redeem-sheet'
import { AccumulatedCashbackRow } from './accumulated-cashback'
import { AutomaticRedeemEntry } from './automatic-redeem-entry'
import { BalanceCard } from './balance-card'
import { type LimitStatus, limitStatusByPercentage } from './cashback-limit'
import { EligibilityGate } from './eligibility-gate'
import { LimitWarning } from './limit-warning'
import { ReferralsEntry } from './referrals-entry'
import { automaticRedeem } from './requests'
import { useAccumulatedCashback } from './use-accumulated-cashback'

/** The redesigned cashback home page, for all countries except Mexico. */
export function RewardsHome({ config }: { config: CashbackRemoteConfig }) {
  const { acceptsDebitCard } = settingsFor(useCountry())
  const { data: accumulated } = useAccumulatedCashback()
  const limit = accumulated && limitStatusByPercentage(accumulated.amount, config)

  return (
    <EligibilityGate
      isEligible={({ creditCard, debitCard }) => creditCard || (acceptsDebitCard && debitCard)}
      exitIfIneligible
      requestsToReset={[automaticRedeem()]}
    >
      {status => <Content config={config} status={status} limit={limit} />}
    </EligibilityGate>
  )
}

interface ContentProps {
  readonly config: CashbackRemoteConfig
  readonly status: CashbackAccountStatus
  readonly limit: LimitStatus
}

function Content({ config, status, limit }: ContentProps) {
  const copy = useCopy(RewardsHomeModuleCopies)
  const canRedeemAutomatically = config.automaticRedeemEnabled && status.status === 'operative'
  const automaticRedeemQuery = useBackendQuery(automaticRedeem(), { enabled: canRedeemAutomatically })

  return (
    <Screen fullWidth title={copy.hero} trailing={limit && <HomeLimitWarning limit={limit} />}>
      <BalanceCard
        status={status}
        imageKey="ZELPY-CASHBACK-BALANCE"
        background={colorForToken(automaticRedeemQuery.data?.style.backgroundColor ?? '', '') || undefined}
        footer={
          canRedeemAutomatically && (
            <AsyncView query={automaticRedeemQuery} loading={<SkeletonListItem leading />} renderError={() => null}>
              {info => <AutomaticRedeemEntry info={info} />}
            </AsyncView>
          )
        }
        renderRedeemSheet={
          config.redeemVisible
            ? (open, onClose) => <CashbackRedeemSheet open={open} onClose={onClose} config={config} />
            : undefined
        }
      >
        {balance => config.accumulatedCashbackEnabled && <AccumulatedCashbackRow balance={balance} />}
      </BalanceCard>
      {config.referralsEnabled && <ReferralsEntry />}
      {config.promotionsCarouselEnabled && <PromotionsCarousel />}
      {config.missionsCarouselEnabled && <MissionsCarousel />}
      {config.benefitsCarouselEnabled && <BenefitPrograms title={copy.benefitsCarouselTitle} />}
    </Screen>
  )
}

function HomeLimitWarning({ limit }: { limit: NonNullable<LimitStatus> }) {
  const copy = useCopy(HomeLimitCopies)
  return limit === 'reached' ? (
    <LimitWarning text={copy.reachedLimit} textColor="var(--errorText)" progress={100} barColor="var(--fixedError)" />
  ) : (
    <LimitWarning
      text={copy.reachingLimit}
      textColor="var(--warningText)"
      progress={limit.cashbackLimitProgress}
      barColor="var(--foundationWarning)"
    />
  )
}
