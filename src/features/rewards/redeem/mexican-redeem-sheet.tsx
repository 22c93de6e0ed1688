import { CachedUrlImage } from '../../../design-system/image/cached-url-image'
import { errorDetails } from '../../../host-bridge/request-errors'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { useBackendQuery } from '../../../screen-kit/use-backend-query'
import { mexican } from '../edition'
import { useMexicanSwitches } from '../mexican-switches'
import { balance } from '../requests'
import { RewardsBalanceMx } from './records'
import { RedeemSheet, type RedeemTargets, useWaiting } from './redeem-sheet'
import { redeemOptionsMx } from './requests'

/** Where cashback can go in Mexico. Each choice leads to a page that explains it. */
export function MexicanRedeemSheet(sheet: { open: boolean; onClose: () => void }) {
  return <RedeemSheet size="large" targets={useTargets(sheet.open)} {...sheet} />
}

function useTargets(open: boolean): RedeemTargets {
  const { page } = usePage()
  const { redeemEnabled } = useMexicanSwitches()
  // What has failed is asked for again each time the sheet opens.
  const asked = { enabled: redeemEnabled, retryOnMount: true }
  const available = useBackendQuery(balance(mexican), asked)
  const options = useBackendQuery(redeemOptionsMx(), asked)
  const isWaiting = useWaiting(open, [available, options])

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
    picture: <CachedUrlImage url={option.imageUrl} width={48} height={48} placeholderIcon="cashback" />,
    isOutOfReach: amount < option.minimumAmount,
    choose: () =>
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
