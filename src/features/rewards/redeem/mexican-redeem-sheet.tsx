import { CachedUrlImage } from '../../../design-system/image/cached-url-image'
import { errorDetails } from '../../../host-bridge/request-errors'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { useBackendQuery } from '../../../screen-kit/use-backend-query'
import { mexico } from '../market'
import { useMexicanFeatureFlags } from '../mexican-feature-flags'
import { balance } from '../requests'
import { RewardsBalanceMx } from './records'
import { type RedeemOptionsState, RedeemSheet, useIsSheetLoading } from './redeem-sheet'
import { redeemOptionsMx } from './requests'

/** Lets the user choose how to redeem cashback, in Mexico. */
export function MexicanRedeemSheet(sheet: { open: boolean; onClose: () => void }) {
  return <RedeemSheet size="large" options={useRedeemOptions(sheet.open)} {...sheet} />
}

function useRedeemOptions(open: boolean): RedeemOptionsState {
  const { page } = usePage()
  const { redeemEnabled } = useMexicanFeatureFlags()
  // Failed requests are sent again each time the sheet opens.
  const queryOptions = { enabled: redeemEnabled, retryOnMount: true }
  const cashback = useBackendQuery(balance(mexico), queryOptions)
  const options = useBackendQuery(redeemOptionsMx(), queryOptions)
  const isLoading = useIsSheetLoading(open, [cashback, options])

  if (!redeemEnabled) return { unavailable: 'Split disabled' }
  if (isLoading) return 'loading'
  if (!cashback.isSuccess) return { unavailable: cashback.error?.message ?? '' }
  if (!options.data) return { unavailable: errorDetails(options.error) }
  const { amount, amountPendingApproval } = cashback.data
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
