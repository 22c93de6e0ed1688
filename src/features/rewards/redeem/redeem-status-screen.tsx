import { useCopy } from '../../../copies/use-copy'
import { LoaderView } from '../../../design-system/feedback/loader-view'
import { joinTexts, showResultAlert } from '../../../host-bridge/alerts'
import { MutationView } from '../../../screen-kit/mutations/mutation-view'
import { useMutationOnOpen } from '../../../screen-kit/mutations/use-page-mutation'
import { askHostForPage } from '../../../screen-kit/navigation/ask-host-for-page'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { ArgumentsLoader } from '../arguments-loader'
import { RedeemStatusModuleCopies } from '../copies'
import { RedeemStatusModuleCopiesMx } from '../copies-mx'
import { useMarket } from '../market'
import { rewardsChanged } from '../rewards-changed'
import { RewardsFailureView } from '../rewards-error-view'
import { destinationFor } from './destinations'
import { type RedeemInput, RedeemRequestMx, RewardsRedeemEvent } from './records'
import { persistedRedemptions, type RedeemResult, redeem } from './redeem'
import { RedeemResultView } from './redeem-result-view'

const copies = { otherMarkets: RedeemStatusModuleCopies, mexico: RedeemStatusModuleCopiesMx }

export default function RedeemStatusScreen() {
  const { page } = usePage()
  const isMexican = useMarket().name === 'mexico'
  return (
    <ArgumentsLoader
      schema={isMexican ? RedeemRequestMx : RewardsRedeemEvent}
      onRetry={() => askHostForPage(page, 'retry')}
    >
      {input => <RedeemStatus input={input} />}
    </ArgumentsLoader>
  )
}

/** Redeems the amount when the page opens, and shows the result. */
function RedeemStatus({ input }: { input: RedeemInput }) {
  const market = useMarket()
  const copy = useCopy(copies[market.name])
  const subject = joinTexts(copy.statusSubtitle, input.destination)
  const mutation = useMutationOnOpen<RedeemResult>(
    'redemption',
    mutation => {
      mutation.setPendingData({ state: 'pending' })
      return persistedRedemptions.runOrRestore(mutation, [input.event, input.amount], () =>
        redeem(mutation, market, input),
      )
    },
    {
      invalidates: rewardsChanged,
      subject,
      pendingMessage: copy.statusPendingNotification,
      onSuccessAfterClose: ({ state }) => {
        const isApproved = state === 'approved'
        return showResultAlert(isApproved, subject, isApproved ? copy.statusApproved : copy.statusRejectedNotification)
      },
    },
  )
  const isTransfer = market.name === 'otherMarkets' && destinationFor(input.event).isOwnAccount
  const loadingSubtitle = isTransfer ? copy.loadingSubtitleTransfer : copy.loadingSubtitleConvert

  return (
    <MutationView
      mutation={mutation}
      loading={<LoaderView title={copy.loadingTitle} subtitle={`${loadingSubtitle} ${input.destination}`} />}
      failed={failure => <RewardsFailureView failure={failure} retry={mutation.retry} />}
    >
      {(result, isAccepted) => <RedeemResultView texts={copy} input={input} result={result} isAccepted={isAccepted} />}
    </MutationView>
  )
}
