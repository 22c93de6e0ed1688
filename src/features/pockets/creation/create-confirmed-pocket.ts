import { RealtimeRequest } from '../../../host-bridge/host-calls'
import { ApiError } from '../../../host-bridge/request-errors'
import { nested, record, text } from '../../../records'
import { confirmedBy } from '../../../screen-kit/orders/confirmed-by'
import type { Order } from '../../../screen-kit/orders/order'
import { createPocket, type PocketCreationRequest, PocketModel } from '../pocket-changes'

export class PocketCreationStatus extends record('PocketCreationStatus', {
  state: text,
  params: nested(PocketModel).optional(),
}) {}

/** The backend takes the draft at once, and says only later whether there is a pocket. Gives it as it has become. */
export async function createConfirmedPocket(
  order: Order<PocketCreationRequest>,
  draft: PocketCreationRequest,
): Promise<PocketCreationRequest> {
  const accepted = await order.send(createPocket(draft))
  const topic = new RealtimeRequest({
    channelName: 'com.zelto.payapp/realtime/create_pocket',
    path: `account_basics_pocket/creation/${accepted.traceabilityId}`,
    timeout: 30_000,
  })
  const status = await confirmedBy(topic, PocketCreationStatus, order, {
    marks: { traceability_id: accepted.traceabilityId },
  })
  if (status.state !== 'SUCCESS') throw new ApiError(status.state, '')
  const { amount = draft.amount, additionalData } = status.params ?? accepted
  return draft.with({ amount, additionalData })
}
