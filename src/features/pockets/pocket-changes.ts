import { patch, post, put } from '../../host-bridge/backend-request'
import { url } from '../../host-bridge/url'
import { anything, flag, integer, map, nested, oneOf, real, record, text } from '../../records'
import { defaultLargeImage } from './pocket-images'
import { Pocket, PocketAdditionalData, PocketType } from './records'

/** The response to a creation or an update. */
export class PocketModel extends record('PocketModel', {
  id: text,
  accountCode: text.from('account_code'),
  userCode: text.from('user_code'),
  status: text,
  type: oneOf(PocketType.readOr('other')),
  traceabilityId: text.from('traceability_id'),
  additionalData: nested(PocketAdditionalData).from('additional_data'),
  amount: real.optional(),
  average: real.optional(),
  remainingDays: integer.from('remaining_days').optional(),
}) {}

export class PocketCreationRequest extends record('PocketCreationRequest', {
  accountCode: text.from('account_code').or(''),
  /** The savings goal; 0 for none. */
  amount: real.or(0),
  traceabilityId: text.from('traceability_id').or(''),
  type: oneOf(PocketType).or('none'),
  additionalData: nested(PocketAdditionalData)
    .from('additional_data')
    .or(new PocketAdditionalData({ name: '', imageId: defaultLargeImage })),
  /** Whether the user has accepted the terms. */
  conditions: flag.or(true),
  fingerprint: map(anything).optional(),
}) {}

export class PocketUpdateRequest extends record('PocketUpdateRequest', {
  accountCode: text.from('account_code'),
  amount: real,
  traceabilityId: text.from('traceability_id'),
  type: oneOf(PocketType),
  additionalData: nested(PocketAdditionalData).from('additional_data'),
}) {}

export const createPocket = (body: PocketCreationRequest) =>
  post('zeltoPay', ({ country }) => url`banking-accounts/account-pocket/device/${country}/pocket`, PocketModel, {
    body,
  })

export const updatePocket = (id: string, body: PocketUpdateRequest) =>
  put('zeltoPay', ({ country }) => url`banking-accounts/account-pocket/device/${country}/pocket/${id}`, PocketModel, {
    body,
  })

export const disablePocket = (id: string, traceabilityId: string) =>
  patch(
    'zeltoPay',
    ({ country }) =>
      url`banking-accounts/account-pocket/device/${country}/pocket/disable/${id}?traceabilityId=${traceabilityId}`,
    Pocket,
  )
