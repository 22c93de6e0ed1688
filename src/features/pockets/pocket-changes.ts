import { patch, post, put } from '../../host-bridge/backend-request'
import { url } from '../../host-bridge/url'
import { boolean, dictionary, integer, nested, number, picklist, record, string, unknown } from '../../records'
import { defaultLargeImage } from './pocket-images'
import { Pocket, PocketAdditionalData, PocketType } from './records'

/** The response after creating or changing a pocket. */
export class PocketModel extends record('PocketModel', {
  id: string,
  accountCode: string.from('account_code'),
  userCode: string.from('user_code'),
  status: string,
  type: picklist(PocketType.fallback('other')),
  traceabilityId: string.from('traceability_id'),
  additionalData: nested(PocketAdditionalData).from('additional_data'),
  amount: number.optional(),
  average: number.optional(),
  remainingDays: integer.from('remaining_days').optional(),
}) {}

export class PocketCreationRequest extends record('PocketCreationRequest', {
  accountCode: string.from('account_code').default(''),
  /** The savings goal. 0 if there is none. */
  amount: number.default(0),
  traceabilityId: string.from('traceability_id').default(''),
  type: picklist(PocketType).default('none'),
  additionalData: nested(PocketAdditionalData)
    .from('additional_data')
    .default(new PocketAdditionalData({ name: '', imageId: defaultLargeImage })),
  /** Whether the user has accepted the terms. */
  conditions: boolean.default(true),
  fingerprint: dictionary(unknown).optional(),
}) {}

export class PocketUpdateRequest extends record('PocketUpdateRequest', {
  accountCode: string.from('account_code'),
  amount: number,
  traceabilityId: string.from('traceability_id'),
  type: picklist(PocketType),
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
