import { useCopy } from '../../../copies/use-copy'
import { LoaderView } from '../../../design-system/feedback/loader-view'
import { ApiError, send } from '../../../host-bridge/backend-request'
import { track } from '../../../host-bridge/tracking'
import { pop } from '../../../screen-kit/navigation/navigator'
import { useOrder } from '../../../screen-kit/use-order'
import { AttemptOutcome } from '../attempt-outcome'
import { DeletePocketsModuleCopies } from '../copies'
import { events, nameAndCode } from '../events'
import { openPocket, useOpenPocket } from '../open-pocket'
import { disablePocket } from '../pocket-changes'
import { showAllPockets } from '../routes'
import { DeletedPocket, KeptPocket } from './deletion-results'

/** Deletes the open pocket as soon as it is opened, and shows what came of it. */
export default function DeletionScreen() {
  const { loaderTitle, loaderSubtitle } = useCopy(DeletePocketsModuleCopies)
  const pocket = useOpenPocket()
  const deletion = useOrder(deleteOpenPocket)

  return (
    <AttemptOutcome
      of={deletion}
      loading={<LoaderView title={loaderTitle} subtitle={loaderSubtitle} />}
      attempts={openPocket}
      subtitle={({ message }) => message}
      onRetry={pop}
      onLeave={() => showAllPockets('left')}
      onFailed={() => track(events.notDeleted, { ...nameAndCode(pocket), ACTION: 'OK' })}
    >
      {outcome => (outcome === 'deleted' ? <DeletedPocket /> : <KeptPocket />)}
    </AttemptOutcome>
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
