import { RealtimeRequest } from '../../../host-bridge/host-calls'
import type { Mutation } from '../../../screen-kit/mutations/mutation'
import { waitForConfirmation } from '../../../screen-kit/mutations/wait-for-confirmation'
import type { Edition } from '../edition'
import { type RedeemInput, RedeemRealtimeMessage } from './records'
import { redeemRequest } from './requests'

export interface RedeemResult {
  readonly state: 'pending' | 'approved' | 'rejected'
  readonly newBalance?: number
}

/** Redeems cashback, and waits for a while for the word on how that has ended. */
export async function redeem(
  mutation: Mutation<RedeemResult>,
  edition: Edition,
  wish: RedeemInput,
): Promise<RedeemResult> {
  const { firebaseKey } = await mutation.send(redeemRequest(edition, wish))
  const topic = new RealtimeRequest({ channelName: 'rewardsRedeem', path: firebaseKey })
  const word = await waitForConfirmation(topic, RedeemRealtimeMessage, mutation, {
    timeout: 5000,
    idleTimeout: 3000,
    correlationIds: { event: wish.event, amount: wish.amount },
    isFinal: ({ state, params }) => state !== 'pending' && params !== undefined,
    skipInvalid: true,
  })
  mutation.hasEffect = word.state === 'approved'
  return { state: word.state, newBalance: mutation.hasEffect ? word.params?.newBalance : undefined }
}
