import { send } from '../../../host-bridge/backend-request'
import { RealtimeRequest } from '../../../host-bridge/host-calls'
import { confirmedBy } from '../../../screen-kit/confirmed-by'
import type { Page } from '../../../screen-kit/navigation/page'
import type { Edition } from '../edition'
import { type Redeem, RedeemRealtimeMessage } from './records'
import { redeemRequest } from './requests'

export interface RedeemEnd {
  readonly state: 'pending' | 'approved' | 'rejected'
  readonly newBalance?: number
}

/** Redeems cashback. Once the backend has taken the order, whatever nobody says in time is pending. */
export async function redeem(edition: Edition, wish: Redeem, page: Page): Promise<RedeemEnd> {
  const { firebaseKey } = await send(redeemRequest(edition, wish))
  const topic = new RealtimeRequest({ channelName: 'rewardsRedeem', path: firebaseKey })
  const word = await confirmedBy(topic, RedeemRealtimeMessage, page, {
    patience: 5000,
    silence: 3000,
    marks: { event: wish.event, amount: wish.amount },
    isEnd: ({ state, params }) => state !== 'pending' && params !== undefined,
    skipUnreadable: true,
  }).catch(() => undefined)

  if (!word) return { state: 'pending' }
  return { state: word.state, newBalance: word.state === 'approved' ? word.params?.newBalance : undefined }
}
