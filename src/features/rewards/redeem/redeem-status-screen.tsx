import { useCopy } from '../../../copies/use-copy'
import { LoaderView } from '../../../design-system/feedback/loader-view'
import { showErrorAlert, showSuccessAlert } from '../../../host-bridge/alerts'
import { MutationView } from '../../../screen-kit/mutations/mutation-view'
import { persistedMutations } from '../../../screen-kit/mutations/persisted-mutations'
import { useMutationOnOpen } from '../../../screen-kit/mutations/use-page-mutation'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { ArgumentsGate } from '../arguments-gate'
import { RedeemStatusModuleCopies } from '../copies'
import { RedeemStatusModuleCopiesMx } from '../copies-mx'
import { useEdition } from '../edition'
import { rewardsChanged } from '../rewards-changed'
import { RewardsErrorView } from '../rewards-error-view'
import { askHostToRedeem } from './ask-host-to-redeem'
import { destinationOf } from './destinations'
import { type RedeemInput, RedeemRequestMx, RewardsRedeemEvent } from './records'
import { type RedeemResult, redeem } from './redeem'
import { RedeemResultView } from './redeem-result-view'

const copies = { generic: RedeemStatusModuleCopies, mexican: RedeemStatusModuleCopiesMx }

export default function RedeemStatusScreen() {
  const askForRetry = useRequestRetry()
  const isMexican = useEdition().name === 'mexican'
  return (
    <ArgumentsGate schema={isMexican ? RedeemRequestMx : RewardsRedeemEvent} onRetry={askForRetry}>
      {wish => <RedeemStatus wish={wish} />}
    </ArgumentsGate>
  )
}

/** Only the host can begin anew: it opens the page again. */
function useRequestRetry() {
  const { page } = usePage()
  return () => askHostToRedeem(page, 'retry')
}

/** Redeems as soon as it is opened, and shows what came of it. */
function RedeemStatus({ wish }: { wish: RedeemInput }) {
  const askForRetry = useRequestRetry()
  const edition = useEdition()
  const copy = useCopy(copies[edition.name])
  const mutation = useMutationOnOpen<RedeemResult>(
    mutation => {
      mutation.setPendingData({ state: 'pending' })
      return persistedMutations.runOnce(mutation, { kind: 'redeem', input: [wish.event, wish.amount] }, () =>
        redeem(mutation, edition, wish),
      )
    },
    {
      invalidates: rewardsChanged,
      onSuccessAfterClose: ({ state }) =>
        state === 'approved'
          ? showSuccessAlert(`${copy.statusSubtitle} · ${wish.destination} · ${copy.statusApproved}`)
          : showErrorAlert(copy.statusRejectedNotification),
    },
  )
  const isTransfer = edition.name === 'generic' && destinationOf(wish.event).isOwnAccount
  const subtitle = isTransfer ? copy.loadingSubtitleTransfer : copy.loadingSubtitleConvert

  return (
    <MutationView
      mutation={mutation}
      loading={<LoaderView title={copy.loadingTitle} subtitle={`${subtitle} ${wish.destination}`} />}
      failed={failure => <RewardsErrorView mutation={failure} retry={askForRetry} />}
    >
      {end => <RedeemResultView texts={copy} input={wish} result={end} />}
    </MutationView>
  )
}
