import { useEffect } from 'react'
import { useCopy } from '../../../copies/use-copy'
import { track } from '../../../host-bridge/tracking'
import { usePage, useTrackView } from '../../../screen-kit/navigation/use-page'
import { Screen } from '../../../screen-kit/screen/screen'
import { BenefitPrograms } from '../benefits/benefit-programs'
import { RewardsHomeModuleCopiesMx } from '../copies-mx'
import { useMexicanFeatureFlags } from '../mexican-feature-flags'
import type { CashbackAccountStatus } from '../records'
import { MexicanRedeemSheet } from '../redeem/mexican-redeem-sheet'
import { AccumulatedCashbackCard } from './accumulated-cashback'
import { BalanceCard } from './balance-card'
import { EligibilityGate } from './eligibility-gate'
import { ReferralsEntry } from './referrals-entry'

export default function MexicanHomeScreen() {
  return (
    <EligibilityGate isEligible={({ creditCard }) => creditCard}>
      {status => <Content status={status} />}
    </EligibilityGate>
  )
}

function Content({ status }: { status: CashbackAccountStatus }) {
  const copy = useCopy(RewardsHomeModuleCopiesMx)
  const flags = useMexicanFeatureFlags()
  const { page } = usePage()
  useTrackView('ZELP_REWARDS_HOME_VIEWED')
  useEffect(() => {
    const lastTracked = page.getOrCreate<{ status?: string }>('last tracked status', () => ({}))
    if (lastTracked.status === status.status) return
    lastTracked.status = status.status
    if (status.isBlocked) track('ZELP_REWARDS_LOCK_SCREEN_VIEWED', { STATUS: status.status })
  }, [page, status.status, status.isBlocked])

  return (
    <Screen fullWidth title={copy.hero}>
      <BalanceCard
        status={status}
        imageKey="ZELPY-REWARDS-BALANCE-LOGO"
        renderRedeemSheet={
          flags.redeemVisible ? (open, onClose) => <MexicanRedeemSheet open={open} onClose={onClose} /> : undefined
        }
      />
      {flags.accumulatedCashbackEnabled && <AccumulatedCashbackCard />}
      {flags.referralsEnabled && <ReferralsEntry />}
      {flags.benefitsCarouselEnabled && <BenefitPrograms title={copy.benefitsCarouselTitle} />}
    </Screen>
  )
}
