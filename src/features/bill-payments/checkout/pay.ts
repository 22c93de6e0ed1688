import { get, post } from '../../../host-bridge/backend-request'
import { url } from '../../../host-bridge/url'
import { formatDecimal } from '../../../records'
import type { Mutation } from '../../../screen-kit/mutations/mutation'
import {
  TransactionResponse,
  type TransactionResult,
  trackTransaction,
} from '../../../screen-kit/mutations/track-transaction'
import type { BillsMarket } from '../market'
import { markIntentAsUsed, releaseIntent } from './checkout-reply'
import { type TransactionConfirmationRouteArgs, TransactionRequest } from './records'

/** Starts a payment and waits for its final status. */
export function pay(
  mutation: Mutation<TransactionResult>,
  market: BillsMarket,
  args: TransactionConfirmationRouteArgs,
) {
  markIntentAsUsed(args.paymentIntentId)
  mutation.onResult(result => {
    const isRejected = result.state === 'succeeded' ? rejections.has(result.data.status) : result.state === 'rejected'
    if (isRejected) releaseIntent(args.paymentIntentId, args.order)
  })
  return trackTransaction(mutation, {
    start: startPayment(market, args),
    status: code => paymentStatus(market, code),
  })
}

/** After these statuses, nothing was charged. */
const rejections = new Set(['rejected', 'canceled'])

function startPayment({ api }: BillsMarket, args: TransactionConfirmationRouteArgs) {
  const body = transactionRequest(args)
  return post(api, 'bill-payments/api/v3/devices/services/payment', TransactionResponse, {
    body,
    headers: { lat: body.latitude, long: body.longitude },
  })
}

const paymentStatus = ({ api }: BillsMarket, code: string) =>
  get(api, url`bill-payments/api/v1/devices/services/payment/${code}/status`, TransactionResponse)

function transactionRequest({ order, ...args }: TransactionConfirmationRouteArgs): TransactionRequest {
  const common = {
    amount: order.amount,
    paymentIntentId: args.paymentIntentId,
    latitude: formatDecimal(args.latitude),
    longitude: formatDecimal(args.longitude),
  }
  // For a recurring payment, the backend expects the reference number in `billerId`.
  const [savedReference] = args.isRecurringPayment ? order.references : []
  if (savedReference) return new TransactionRequest({ ...common, billerId: savedReference.value })
  return new TransactionRequest({
    ...common,
    taeId: order.rechargeOptionId,
    categoryId: order.categoryId,
    zlpServiceSku: order.serviceSku,
    referenceTypeId: order.referenceTypeId,
    references: order.references,
  })
}
