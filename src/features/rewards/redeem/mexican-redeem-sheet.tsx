import { CachedUrlImage } from '../../../design-system/image/cached-url-image'
import { errorDetails } from '../../../host-bridge/request-errors'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { useBackendQuery } from '../../../screen-kit/use-backend-query'
import { mexican } from '../edition'
import { useMexicanFeatureFlags } from '../mexican-feature-flags'
import { balance } from '../requests'
import { RewardsBalanceMx } from './records'
import { type RedeemOptionsState, RedeemSheet, useIsLoading } from './redeem-sheet'
import { redeemOptionsMx } from './requests'

/** Where cashback can go in Mexico. Each choice leads to a page that explains it. */
export function MexicanRedeemSheet(sheet: { open: boolean; onClose: () => void }) {
  return <RedeemSheet size="large" options={useRedeemOptions(sheet.open)} {...sheet} />
}

function useRedeemOptions(open: boolean): RedeemOptionsState {
  const { page } = usePage()
  const { redeemEnabled } = useMexicanFeatureFlags()
  // What has failed is asked for again each time the sheet opens.
  const asked = { enabled: redeemEnabled, retryOnMount: true }
  const available = useBackendQuery(balance(mexican), asked)
  const options = useBackendQuery(redeemOptionsMx(), asked)
  const isWaiting = useIsLoading(open, [available, options])

  if (!redeemEnabled) return { unavailable: 'Split disabled' }
  if (isWaiting) return 'loading'
  if (!available.isSuccess) return { unavailable: available.error?.message ?? '' }
  if (!options.data) return { unavailable: errorDetails(options.error) }
  const { amount, amountPendingApproval } = available.data
  if (amount <= 0) return { unavailable: 'Insufficient balance' }
  if (options.data.length === 0) return { unavailable: 'Redeem options unavailable' }

  return options.data.map(option => ({
    code: option.event,
    title: option.title,
    image: <CachedUrlImage url={option.imageUrl} width={48} height={48} placeholderIcon="cashback" />,
    isBelowMinimum: amount < option.minimumAmount,
    onSelect: () =>
      page.open(option.type === 'creditCard' ? 'rewards_mx/redeem/credit_card' : 'rewards_mx/redeem/info', {
        argument: new RewardsBalanceMx({
          redeemOption: option,
          balance: amount,
          pendingBalance: amountPendingApproval,
        }),
        transition: 'right',
      }),
  }))
}
