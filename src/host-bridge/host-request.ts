import { anything, enumeration, type MemberOf, map, oneOf, type ReadBy, record, tag, text, union } from '../records'

export const RequestMethod = enumeration('RequestMethod', ['get', 'post', 'put', 'patch', 'delete'])
export type RequestMethod = MemberOf<typeof RequestMethod>

/** A backend service. The host knows its URL. */
export const RequestApi = enumeration('RequestApi', {
  zeltoPay: 'zeltoPay',
  zeltoPayMx: 'zeltoPayMx',
  zeltoPayMicroservice: 'zeltoPayMicroservice',
  cardStatementMx: 'cardStatementsMx', // plural, unlike its key
  personalLoansMx: 'personalLoansMx',
  checkoutMx: 'checkoutMx',
  rewardsMx: 'rewardsMx',
  billPaymentsMx: 'billPaymentsMx',
  homeMx: 'homeMx',
  accountBasicsMx: 'accountBasicsMx',
})
export type RequestApi = MemberOf<typeof RequestApi>

export class HostRequest extends record('HostRequest', {
  requestMethod: oneOf(RequestMethod),
  requestApi: oneOf(RequestApi),
  path: text,
  body: map(anything).or({}),
  extraHeader: map(text).or({}),
}) {}

export class RequestSuccess extends record('RequestResult', { result: text, requestResultType: tag('success') }) {}
export class RequestFailure extends record('RequestResult', { message: text, requestResultType: tag('error') }) {}
export const RequestResult = union('RequestResult', 'requestResultType', {
  success: RequestSuccess,
  error: RequestFailure,
})
export type RequestResult = ReadBy<typeof RequestResult>
