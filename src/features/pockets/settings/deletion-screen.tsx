import { useCopy } from '../../../copies/use-copy'
import { LoaderView } from '../../../design-system/feedback/loader-view'
import { ApiError } from '../../../host-bridge/request-errors'
import { track } from '../../../host-bridge/tracking'
import { usePage } from '../../../screen-kit/navigation/use-page'
import type { Order } from '../../../screen-kit/orders/order'
import { FailedAttempt, OrderOutcome } from '../../../screen-kit/orders/order-outcome'
import { useOpeningOrder } from '../../../screen-kit/orders/use-order'
import { DeletePocketsModuleCopies, PocketsCommonErrorCopies } from '../copies'
import { events, nameAndCode } from '../events'
import { openPocket, usePocket } from '../open-pocket'
import { disablePocket } from '../pocket-changes'
import { pocketsChanged } from '../pockets-changed'
import type { Pocket } from '../records'
import { showAllPockets } from '../show-all-pockets'
import { DeletedPocket, KeptPocket } from './deletion-results'

/** Deletes the open pocket as soon as it is opened, and shows what came of it. */
export default function DeletionScreen({ input }: { input: Pocket }) {
  const { loaderTitle, loaderSubtitle } = useCopy(DeletePocketsModuleCopies)
  const failed = useCopy(PocketsCommonErrorCopies)
  const { page } = usePage()
  const { pocket } = usePocket(input)
  const deletion = useOpeningOrder<'deleted' | 'kept'>(order => deletePocket(order, input), {
    repeatable: true,
    changes: pocketsChanged,
  })

  return (
    <OrderOutcome
      of={deletion}
      loading={<LoaderView title={loaderTitle} subtitle={loaderSubtitle} />}
      failed={failure => (
        <FailedAttempt
          failure={failure}
          attempts={openPocket.of(page).deletions}
          texts={failed}
          subtitle={({ message }) => message}
          onRetry={() => page.close()}
          onLeave={() => showAllPockets(page)}
          onFailed={() => track(events.notDeleted, { ...nameAndCode(pocket), ACTION: 'OK' })}
        />
      )}
    >
      {outcome => (outcome === 'deleted' ? <DeletedPocket pocket={pocket} /> : <KeptPocket pocket={pocket} />)}
    </OrderOutcome>
  )
}

async function deletePocket(order: Order<'deleted' | 'kept'>, { id, balance }: Pocket) {
  // Once it has been emptied, its deletion is another order.
  const traceabilityId = openPocket.of(order.page).deletions.idFor(order, { id, balance })
  try {
    await order.send(disablePocket(id, traceabilityId))
    return 'deleted'
  } catch (error) {
    if (error instanceof ApiError && error.code === 'exists_balance') return 'kept'
    throw error
  }
}
