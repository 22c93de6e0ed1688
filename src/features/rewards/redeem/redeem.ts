import { RealtimeRequest } from '../../../host-bridge/host-calls'
import type { Mutation } from '../../../screen-kit/mutations/mutation'
import { PersistedMutations } from '../../../screen-kit/mutations/persisted-mutations'
import { waitForConfirmation } from '../../../screen-kit/mutations/wait-for-confirmation'
import type { RewardsMarket } from '../market'
import { type RedeemInput, RedeemRealtimeMessage } from './records'
import { redeemRequest } from './requests'

export interface RedeemResult {
  readonly state: 'pending' | 'approved' | 'rejected'
  readonly newBalance?: number
}

/** Prevents the page from redeeming again after a crash. */
export const persistedRedemptions = new PersistedMutations('redeem')

/** Redeems cashback, and waits up to a few seconds for the final status. */
export async function redeem(
  mutation: Mutation<RedeemResult>,
  market: RewardsMarket,
  input: RedeemInput,
): Promise<RedeemResult> {
  const { firebaseKey } = await mutation.send(redeemRequest(market, input))
  const topic = new RealtimeRequest({ channelName: 'rewardsRedeem', path: firebaseKey })
  const status = await waitForConfirmation(topic, RedeemRealtimeMessage, mutation, {
    timeout: 5000,
    idleTimeout: 3000,
    correlationIds: { event: input.event, amount: input.amount },
    isFinal: ({ state, params }) => state !== 'pending' && params !== undefined,
    skipInvalid: true,
  })
  mutation.hasEffect = status.state === 'approved'
  return { state: status.state, newBalance: mutation.hasEffect ? status.params?.newBalance : undefined }
}
