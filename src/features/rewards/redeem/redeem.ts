import { RealtimeRequest } from '../../../host-bridge/host-calls'
import { confirmedBy } from '../../../screen-kit/orders/confirmed-by'
import type { Order } from '../../../screen-kit/orders/order'
import type { Edition } from '../edition'
import { type Redeem, RedeemRealtimeMessage } from './records'
import { redeemRequest } from './requests'

export interface RedeemEnd {
  readonly state: 'pending' | 'approved' | 'rejected'
  readonly newBalance?: number
}

/** Redeems cashback, and waits for a while for the word on how that has ended. */
export async function redeem(order: Order<RedeemEnd>, edition: Edition, wish: Redeem): Promise<RedeemEnd> {
  const { firebaseKey } = await order.send(redeemRequest(edition, wish))
  const topic = new RealtimeRequest({ channelName: 'rewardsRedeem', path: firebaseKey })
  const word = await confirmedBy(topic, RedeemRealtimeMessage, order, {
    patience: 5000,
    silence: 3000,
    marks: { event: wish.event, amount: wish.amount },
    isEnd: ({ state, params }) => state !== 'pending' && params !== undefined,
    skipUnreadable: true,
  })
  order.hasEffect = word.state === 'approved'
  return { state: word.state, newBalance: order.hasEffect ? word.params?.newBalance : undefined }
}
