import { useCopy } from '../../../copies/use-copy'
import { CachedUrlImage } from '../../../design-system/image/cached-url-image'
import { track } from '../../../host-bridge/tracking'
import { formatDecimal } from '../../../records'
import { useTrackView } from '../../../screen-kit/navigation/use-page'
import { ArgumentsLoader } from '../arguments-loader'
import { RedeemAmountModuleCopies } from '../copies-mx'
import { RedeemRequestMx, RewardsBalanceMx } from './records'
import { RedeemAmountView } from './redeem-amount-view'

/** Lets the user enter the amount of cashback to convert to credits, in Mexico. */
export default function MexicanAmountScreen() {
  return <ArgumentsLoader schema={RewardsBalanceMx}>{args => <Content args={args} />}</ArgumentsLoader>
}

function Content({ args }: { args: RewardsBalanceMx }) {
  const copy = useCopy(RedeemAmountModuleCopies)
  const { redeemOption, balance } = args
  useTrackView('ZELP_REWARDS_REDEEM_SCREEN_VIEWED', { TARGET: redeemOption.event, BALANCE: formatDecimal(balance) })

  return (
    <RedeemAmountView
      title={copy.hero}
      image={<CachedUrlImage url={redeemOption.imageUrl} width={62} height={62} placeholderIcon="cashback" />}
      amountLabel={copy.inputConvertLabel}
      texts={copy}
      cashback={args}
      minimum={redeemOption.minimumAmount}
      rangeError={copy.rangeErrorMessage}
      createParams={amount => new RedeemRequestMx({ redeemOption, amount })}
      onConfirm={() => void track('ZELP_REWARDS_REDEEM_SCREEN_SUBMITTED')}
    />
  )
}
