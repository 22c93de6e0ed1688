import { send } from '../../../host-bridge/backend-request'
import { RealtimeRequest } from '../../../host-bridge/host-calls'
import { ApiError } from '../../../host-bridge/request-errors'
import { nested, record, text } from '../../../records'
import { confirmedBy } from '../../../screen-kit/confirmed-by'
import type { Page } from '../../../screen-kit/navigation/page'
import { UnconfirmedError } from '../../../screen-kit/order'
import { createPocket, type PocketCreationRequest, PocketModel } from '../pocket-changes'

export class PocketCreationStatus extends record('PocketCreationStatus', {
  state: text,
  params: nested(PocketModel).optional(),
}) {}

/** The backend takes the draft at once, and says only later whether there is a pocket. Gives it as it has become. */
export async function createConfirmedPocket(draft: PocketCreationRequest, page: Page): Promise<PocketCreationRequest> {
  const accepted = await send(createPocket(draft))
  const topic = new RealtimeRequest({
    channelName: 'com.zelto.payapp/realtime/create_pocket',
    path: `account_basics_pocket/creation/${accepted.traceabilityId}`,
    timeout: 30_000,
  })
  const status = await confirmedBy(topic, PocketCreationStatus, page, {
    marks: { traceability_id: accepted.traceabilityId },
  })
  if (!status) throw new UnconfirmedError()
  if (status.state !== 'SUCCESS') throw new ApiError(status.state, '')
  const { amount = draft.amount, additionalData } = status.params ?? accepted
  return draft.with({ amount, additionalData })
}
