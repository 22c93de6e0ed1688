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
  const topic = new RealtimeRequest({
    channelName: 'com.zelto.payapp/realtime/create_pocket',
    path: `account_basics_pocket/creation/${accepted.traceabilityId}`,
    timeout: 30_000,
  })
  const status = await waitForConfirmation(topic, PocketCreationStatus, mutation, {
    correlationIds: { traceability_id: accepted.traceabilityId },
  })
  if (status.state !== 'SUCCESS') throw new ApiError(status.state, '')
  const { amount = draft.amount, additionalData } = status.params ?? accepted
  return draft.with({ amount, additionalData })
}
