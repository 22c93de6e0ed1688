import { useQuery } from '@tanstack/react-query'
import { useCopy } from '../../../copies/use-copy'
import { colorForToken } from '../../../design-system/tokens/colors'
import { leaveToHost } from '../../../host-bridge/host-messages'
import { useCountry } from '../../../screen-kit/navigation/use-page'
import { Screen } from '../../../screen-kit/screen/screen'
import { backendQuery } from '../../../screen-kit/use-backend'
import { BenefitPrograms } from '../benefits/benefit-programs'
import type { CashbackRemoteConfig } from '../cashback-configuration'
import { RewardsHomeModuleCopies } from '../copies'
import { profileOf } from '../country-profile'
import type { CashbackAccountStatus } from '../records'
import { CashbackRedeemSheet } from '../redeem/cashback-redeem-sheet'
import { AccumulatedCashbackRow } from './accumulated-cashback'
import { AutomaticRedeemEntry } from './automatic-redeem-entry'
import { BalanceCard } from './balance-card'
import { HomeGate } from './home-gate'
import { LimitWarning } from './limit-warning'
import { ReferralsEntry } from './referrals-entry'
import { automaticRedeem } from './requests'

/** The cashback home outside Mexico. */
export function RewardsHome({ config }: { config: CashbackRemoteConfig }) {
  const { acceptsDebitCard } = profileOf(useCountry())
  return (
    <HomeGate
      accepts={({ creditCard, debitCard }) => creditCard || (acceptsDebitCard && debitCard)}
      onRefused={leaveToHost}
      renewed={[automaticRedeem()]}
    >
      {status => <Content config={config} status={status} />}
    </HomeGate>
  )
}

function Content({ config, status }: { config: CashbackRemoteConfig; status: CashbackAccountStatus }) {
  const copy = useCopy(RewardsHomeModuleCopies)
  const { hasLimit } = profileOf(useCountry())
  const automatic = useQuery({
    ...backendQuery(automaticRedeem()),
    enabled: config.automaticRedeem && status.status === 'operative',
  }).data

  return (
    <Screen wide title={copy.hero}>
      <BalanceCard
        status={status}
        imageKey="ZELPY-CASHBACK-BALANCE"
        background={automatic?.style.backgroundColor && colorForToken(automatic.style.backgroundColor)}
        footer={automatic && <AutomaticRedeemEntry info={automatic} />}
        redeemSheet={
          config.redeemVisible
            ? (open, onClose) => <CashbackRedeemSheet open={open} onClose={onClose} config={config} />
            : undefined
        }
      >
        {balance => (
          <>
            {config.acumEnable && <AccumulatedCashbackRow balance={balance} />}
            {hasLimit && <LimitWarning config={config} />}
          </>
        )}
      </BalanceCard>
      {config.referralsEnable && <ReferralsEntry />}
      {config.benefitsCarouselEnabled && <BenefitPrograms title={copy.benefitsCarouselTitle} />}
    </Screen>
  )
}
