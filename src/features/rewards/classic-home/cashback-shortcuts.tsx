import { useCopy } from '../../../copies/use-copy'
import { ActionCard } from '../../../design-system/action-card/action-card'
import { SkeletonBox, SkeletonBoxList, SkeletonPanel } from '../../../design-system/skeleton/skeleton'
import { refetchOnReturn } from '../../../host-bridge/device'
import { sendToHost } from '../../../host-bridge/host-messages'
import { track } from '../../../host-bridge/tracking'
import { useCountry } from '../../../screen-kit/navigation/use-page'
import { share } from '../../../screen-kit/share'
import { useBackendQuery } from '../../../screen-kit/use-backend-query'
import type { CashbackRemoteConfig } from '../cashback-configuration'
import { CashbackHomeModuleCopies } from '../copies'
import { settingsFor } from '../country-settings'
import { otherMarkets } from '../market'
import type { CashbackBalance } from '../records'
import { goToRedeem } from '../redeem/go-to-redeem'
import { optionImage } from '../redeem/option-image'
import { redeemOptions, redeemValidation } from '../redeem/requests'
import { referrals } from '../referrals/requests'
import styles from './cashback-home-header.module.css'

/** Light colors that contrast with the violet background of the page. */
const cardColors = {
  backgroundColor: '#d0d2f5',
  disabledBackgroundColor: '#a8aceb',
  disabledTextColor: 'var(--inkStandard)',
}

interface Props {
  readonly config: CashbackRemoteConfig
  readonly balance: CashbackBalance
}

/** Buttons that redeem cashback, open the referrals, and share the referral code. */
export function CashbackShortcuts({ config, balance }: Props) {
  const copy = useCopy(CashbackHomeModuleCopies)
  const country = useCountry()
  const validation = useBackendQuery(redeemValidation())
  const options = useBackendQuery(redeemOptions())
  const referral = useBackendQuery(referrals(otherMarkets, 1), { enabled: config.referralsEnabled })
  const size = country.horizontalShortcuts ? 'horizontal' : 'small'

  if ([validation, options, referral].some(({ isLoading }) => isLoading))
    return (
      <SkeletonPanel className={styles.shortcuts}>
        <div className={styles.actions}>
          <SkeletonBoxList horizontal count={4} spacing={8} width={size === 'small' ? 88 : 151} height={92} />
          {config.referralsEnabled && <SkeletonBox width={151} height={92} />}
        </div>
      </SkeletonPanel>
    )

  const minimum = config.redeemEnabled ? validation.data : undefined
  const code = referral.data?.code
  return (
    <div className={styles.shortcuts} data-palette="light">
      <div className={styles.actions}>
        <div className={styles.options}>
          {options.data
            ?.filter(({ state }) => state !== 'OFF')
            .map(option => (
              <ActionCard
                {...cardColors}
                key={option.reference}
                size={size}
                caption={option.reference === 'REDEEM_WALLET' ? copy.redeemTitleTransfer : copy.redeemTitleRedeem}
                {...optionImage(option.icon)}
                disabled={option.state === 'DISABLED' || balance.amount <= 0}
                onPress={minimum && (() => goToRedeem(option, balance, minimum))}
              >
                {option.name}
              </ActionCard>
            ))}
        </div>
        {code && (
          <ActionCard
            {...cardColors}
            size="horizontal"
            caption={copy.referralsCheck}
            icon="filledZelto"
            onPress={openReferrals}
          >
            {copy.myReferrals}
          </ActionCard>
        )}
      </div>
      {code && <CodeCard code={code} isCompact={settingsFor(country).hasCompactCode} />}
    </div>
  )
}

function openReferrals() {
  track('ZELP_REWARDS_MY_REFERRALS_PRESSED')
  return refetchOnReturn(sendToHost('goReferrals'))
}

function CodeCard({ code, isCompact }: { code: string; isCompact: boolean }) {
  const copy = useCopy(CashbackHomeModuleCopies)
  const shareCode = () => {
    const shared = share(code)
    track('ZELP_REWARDS_SHARE_REFERRAL_PRESSED')
    return shared
  }
  return (
    <ActionCard {...cardColors} size={isCompact ? 'compact' : 'big'} padding={16} onPress={shareCode}>
      {!isCompact && <span>{copy.referralsMessage}</span>}
      <span>{copy.referralsTitle}</span>
      <strong className={styles.code}>{code}</strong>
      {copy.referralsShare}
    </ActionCard>
  )
}
