import { useCopy } from '../../../copies/use-copy'
import { LoaderView } from '../../../design-system/feedback/loader-view'
import { showErrorAlert, showSuccessAlert } from '../../../host-bridge/alerts'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { orderNotes } from '../../../screen-kit/orders/order-notes'
import { OrderOutcome } from '../../../screen-kit/orders/order-outcome'
import { useOpeningOrder } from '../../../screen-kit/orders/use-order'
import { ArgumentsGate } from '../arguments-gate'
import { RedeemStatusModuleCopies } from '../copies'
import { RedeemStatusModuleCopiesMx } from '../copies-mx'
import { useEdition } from '../edition'
import { rewardsChanged } from '../rewards-changed'
import { RewardsErrorView } from '../rewards-error-view'
import { destinationOf } from './destinations'
import { letHostRedeem } from './let-host-redeem'
import { type Redeem, RedeemRequestMx, RewardsRedeemEvent } from './records'
import { type RedeemEnd, redeem } from './redeem'
import { RedeemResult } from './redeem-result'

const copies = { generic: RedeemStatusModuleCopies, mexican: RedeemStatusModuleCopiesMx }

export default function RedeemStatusScreen() {
  const askForRetry = useRetry()
  const isMexican = useEdition().name === 'mexican'
  return (
    <ArgumentsGate of={isMexican ? RedeemRequestMx : RewardsRedeemEvent} retry={askForRetry}>
      {wish => <RedeemStatus wish={wish} />}
    </ArgumentsGate>
  )
}

/** Only the host can begin anew: it opens the page again. */
function useRetry() {
  const { page } = usePage()
  return () => letHostRedeem(page, 'retry')
}

/** Redeems as soon as it is opened, and shows what came of it. */
function RedeemStatus({ wish }: { wish: Redeem }) {
  const askForRetry = useRetry()
  const edition = useEdition()
  const copy = useCopy(copies[edition.name])
  const order = useOpeningOrder<RedeemEnd>(
    order => {
      order.meanwhile({ state: 'pending' })
      return orderNotes.place(order, { kind: 'redeem', wish: [wish.event, wish.amount] }, () =>
        redeem(order, edition, wish),
      )
    },
    {
      changes: rewardsChanged,
      tellElsewhere: ({ state }) =>
        state === 'approved'
          ? showSuccessAlert(`${copy.statusSubtitle} · ${wish.destination} · ${copy.statusApproved}`)
          : showErrorAlert(copy.statusRejectedNotification),
    },
  )
  const isTransfer = edition.name === 'generic' && destinationOf(wish.event).isOwnAccount
  const subtitle = isTransfer ? copy.loadingSubtitleTransfer : copy.loadingSubtitleConvert

  return (
    <OrderOutcome
      of={order}
      loading={<LoaderView title={copy.loadingTitle} subtitle={`${subtitle} ${wish.destination}`} />}
      failed={failure => <RewardsErrorView order={failure} retry={askForRetry} />}
    >
      {end => <RedeemResult texts={copy} wish={wish} end={end} />}
    </OrderOutcome>
  )
}
