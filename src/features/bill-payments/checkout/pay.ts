import { get, post } from '../../../host-bridge/backend-request'
import { logError } from '../../../host-bridge/logger'
import { url } from '../../../host-bridge/url'
import { realText } from '../../../records'
import type { Page } from '../../../screen-kit/navigation/page'
import { type TransactionEnd, TransactionReply, trackTransaction } from '../../../screen-kit/track-transaction'
import type { Edition } from '../edition'
import { spendIntent } from './checkout-answer'
import { GiftCardResult, type TransactionConfirmationRouteArgs, TransactionRequest } from './records'

export interface Payment extends Pick<TransactionEnd, 'status' | 'message'> {
  readonly result: GiftCardResult
}

/** Starts the payment that the host's checkout has taken, and follows it to its end. */
export async function pay(
  edition: Edition,
  args: TransactionConfirmationRouteArgs,
  page: Page,
  amend: (payment: Payment) => void,
): Promise<Payment> {
  spendIntent(args.paymentIntentId)
  const payment = { start: startPayment(edition, args), status: (code: string) => paymentStatus(edition, code) }
  return paid(await trackTransaction(payment, page, end => amend(paid(end))))
}

const paid = ({ payload, ...end }: TransactionEnd): Payment => ({ ...end, result: resultIn(payload) })

function startPayment({ api }: Edition, args: TransactionConfirmationRouteArgs) {
  const body = transactionRequest(args)
  return post(api, 'bill-payments/api/v3/devices/services/payment', TransactionReply, {
    body,
    headers: { lat: body.latitude, long: body.longitude },
  })
}

const paymentStatus = ({ api }: Edition, code: string) =>
  get(api, url`bill-payments/api/v1/devices/services/payment/${code}/status`, TransactionReply)

/** A saved bill that is due again is known by its reference alone. */
function transactionRequest({ order, ...args }: TransactionConfirmationRouteArgs): TransactionRequest {
  const common = {
    amount: order.amount,
    paymentIntentId: args.paymentIntentId,
    latitude: realText(args.latitude),
    longitude: realText(args.longitude),
  }
  const [saved] = args.isRecurringPayment ? order.references : []
  if (saved) return new TransactionRequest({ ...common, billerId: saved.value })
  return new TransactionRequest({
    ...common,
    taeId: order.rechargeOptionId,
    categoryId: order.categoryId,
    zlpServiceSku: order.serviceSku,
    referenceTypeId: order.referenceTypeId,
    references: order.references,
  })
}

/** A payment that has ended has ended, whatever its voucher looks like. */
function resultIn(payload: unknown) {
  try {
    return GiftCardResult.read(payload ?? {})
  } catch (error) {
    logError('Voucher', error)
    return new GiftCardResult()
  }
}
