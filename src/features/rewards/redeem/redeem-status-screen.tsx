import { useCopy } from '../../../copies/use-copy'
import { LoaderView } from '../../../design-system/feedback/loader-view'
import { keyOf } from '../../../records'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { useOpeningOrder } from '../../../screen-kit/order'
import { OrderOutcome } from '../../../screen-kit/order-outcome'
import { ArgumentsGate } from '../arguments-gate'
import { RedeemStatusModuleCopies } from '../copies'
import { RedeemStatusModuleCopiesMx } from '../copies-mx'
import { useEdition } from '../edition'
import { rewardsChanged } from '../rewards-changed'
import { RewardsErrorView } from '../rewards-error-view'
import { destinationOf } from './destinations'
import { letHostRedeem } from './let-host-redeem'
import { type Redeem, RedeemRequestMx, RewardsRedeemEvent } from './records'
import { redeem } from './redeem'
import { RedeemResult } from './redeem-result'

const copies = { generic: RedeemStatusModuleCopies, mexican: RedeemStatusModuleCopiesMx }

/** Only the host can begin anew: it opens the page again. */
const askForRetry = () => letHostRedeem('retry')

export default function RedeemStatusScreen() {
  const isMexican = useEdition().name === 'mexican'
  return (
    <ArgumentsGate of={isMexican ? RedeemRequestMx : RewardsRedeemEvent} retry={askForRetry}>
      {wish => <RedeemStatus wish={wish} />}
    </ArgumentsGate>
  )
}

/** Redeems as soon as it is opened, and shows what came of it. */
function RedeemStatus({ wish }: { wish: Redeem }) {
  const { page } = usePage()
  const edition = useEdition()
  const copy = useCopy(copies[edition.name])
  const order = useOpeningOrder(() => redeem(edition, wish, page), {
    changes: rewardsChanged,
    hasChanged: ({ state }) => (state === 'pending' ? undefined : state === 'approved'),
    noted: { kind: 'redeem', order: keyOf([wish.event, wish.amount]) },
  })
  const isTransfer = edition.name === 'generic' && destinationOf(wish.event).isOwnAccount
  const subtitle = isTransfer ? copy.loadingSubtitleTransfer : copy.loadingSubtitleConvert

  return (
    <OrderOutcome
      of={order}
      loading={<LoaderView title={copy.loadingTitle} subtitle={`${subtitle} ${wish.destination}`} />}
      failed={failure =>
        failure.state === 'refused' ? (
          <RewardsErrorView order={failure} retry={askForRetry} />
        ) : (
          <RedeemResult texts={copy} wish={wish} end={{ state: 'pending' }} />
        )
      }
    >
      {end => <RedeemResult texts={copy} wish={wish} end={end} />}
    </OrderOutcome>
  )
}
