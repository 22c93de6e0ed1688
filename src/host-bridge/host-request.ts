import {
  dictionary,
  type EnumMember,
  enumeration,
  type InferOutput,
  literal,
  picklist,
  record,
  string,
  union,
  unknown,
} from '../records'

export const RequestMethod = enumeration('RequestMethod', ['get', 'post', 'put', 'patch', 'delete'])
export type RequestMethod = EnumMember<typeof RequestMethod>

/** The backend service that a request goes to. The host adds the base URL of the service. */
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
export type RequestApi = EnumMember<typeof RequestApi>

export class HostRequest extends record('HostRequest', {
  requestMethod: picklist(RequestMethod),
  requestApi: picklist(RequestApi),
  path: string,
  body: dictionary(unknown).default({}),
  extraHeader: dictionary(string).default({}),
}) {}

export class RequestSuccess extends record('RequestResult', {
  result: string,
  requestResultType: literal('success'),
}) {}
export class RequestFailure extends record('RequestResult', { message: string, requestResultType: literal('error') }) {}
export const RequestResult = union('RequestResult', 'requestResultType', {
  success: RequestSuccess,
  error: RequestFailure,
})
export type RequestResult = InferOutput<typeof RequestResult>
