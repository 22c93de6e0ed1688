import { delay } from '../../../host-bridge/call-host'
import { RealtimeRequest } from '../../../host-bridge/host-calls'
import { ApiError } from '../../../host-bridge/request-errors'
import { nested, record, string } from '../../../records'
import type { Mutation } from '../../../screen-kit/mutations/mutation'
import { waitForConfirmation } from '../../../screen-kit/mutations/wait-for-confirmation'
import { createPocket, type PocketCreationRequest, PocketModel } from '../pocket-changes'

export class PocketCreationStatus extends record('PocketCreationStatus', {
  state: string,
  params: nested(PocketModel).optional(),
}) {}

/** Creates a savings pocket, and waits for the backend's confirmation over the realtime connection. */
export async function submitNewPocket(
  mutation: Mutation<PocketCreationRequest>,
  draft: PocketCreationRequest,
): Promise<PocketCreationRequest> {
  const accepted = await mutation.send(createPocket(draft))
  const id = accepted.traceabilityId
  const status = await waitForStatus(mutation, id)
  if (status.state !== 'SUCCESS') {
    rejectedIds.add(id)
    throw new ApiError(status.state, '')
  }
  const { amount = draft.amount, additionalData } = status.params ?? accepted
  return draft.with({ amount, additionalData })
}

/** The traceability IDs of pockets that the backend has accepted, and then rejected with a realtime event. */
const rejectedIds = new Set<string>()

/**
 * Waits for the final status. A retry has the same ID, so the host may first repeat the rejection of the earlier attempt. A rejection of a
 * retry therefore only counts if no other event follows within two seconds.
 */
function waitForStatus(mutation: Mutation<PocketCreationRequest>, id: string) {
  const topic = new RealtimeRequest({
    channelName: 'com.zelto.payapp/realtime/create_pocket',
    path: `account_basics_pocket/creation/${id}`,
    timeout: 30_000,
  })
  return new Promise<PocketCreationStatus>((resolve, reject) => {
    let rejection: PocketCreationStatus | undefined
    waitForConfirmation(topic, PocketCreationStatus, mutation, {
      correlationIds: { traceability_id: id },
      onPending: () => {
        rejection = undefined
      },
      isFinal(status) {
        if (status.state === 'SUCCESS' || !rejectedIds.has(id)) return true
        rejection = status
        delay(2000).then(() => rejection === status && resolve(status))
        return false
      },
    }).then(resolve, reject)
  })
}
