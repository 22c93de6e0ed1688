import { useCopy } from '../../../copies/use-copy'
import { LoaderView } from '../../../design-system/feedback/loader-view'
import { send } from '../../../host-bridge/backend-request'
import { ApiError } from '../../../host-bridge/request-errors'
import { track } from '../../../host-bridge/tracking'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { useOpeningOrder } from '../../../screen-kit/order'
import { FailedAttempt, OrderOutcome } from '../../../screen-kit/order-outcome'
import { DeletePocketsModuleCopies, PocketsCommonErrorCopies } from '../copies'
import { events, nameAndCode } from '../events'
import { openPocket, useOpenPocket } from '../open-pocket'
import { disablePocket } from '../pocket-changes'
import { showAllPockets } from '../show-all-pockets'
import { DeletedPocket, KeptPocket } from './deletion-results'

/** Deletes the open pocket as soon as it is opened, and shows what came of it. */
export default function DeletionScreen() {
  const { loaderTitle, loaderSubtitle } = useCopy(DeletePocketsModuleCopies)
  const failed = useCopy(PocketsCommonErrorCopies)
  const { page } = usePage()
  const pocket = useOpenPocket()
  const deletion = useOpeningOrder(deleteOpenPocket, { repeatable: true })

  return (
    <OrderOutcome
      of={deletion}
      loading={<LoaderView title={loaderTitle} subtitle={loaderSubtitle} />}
      failed={failure => (
        <FailedAttempt
          failure={failure}
          attempts={openPocket}
          texts={failed}
          subtitle={({ message }) => message}
          onRetry={() => page.close()}
          onLeave={() => showAllPockets(page)}
          onFailed={() => track(events.notDeleted, { ...nameAndCode(pocket), ACTION: 'OK' })}
        />
      )}
    >
      {outcome => (outcome === 'deleted' ? <DeletedPocket /> : <KeptPocket />)}
    </OrderOutcome>
  )
}

async function deleteOpenPocket() {
  const { pocket, traceabilityId } = openPocket.getState()
  try {
    await send(disablePocket(pocket?.id ?? '', traceabilityId))
    return 'deleted'
  } catch (error) {
    if (error instanceof ApiError && error.code === 'exists_balance') return 'kept'
    throw error
  }
}
