import { array, number, numericId, record, string } from '../../../records'

export class PrefixSelectorArgs extends record('PrefixSelectorArgs', {
  title: string,
  prefixes: array(string),
  chosen: string.default(''),
}) {}

/** Request body for loading the balance of a bill. */
export class ServiceConsultRequest extends record('ServiceConsultRequest', {
  reference: string,
  referenceTypeId: numericId.from('reference_type_id'),
  zlpSku: string.from('zlp_sku'),
}) {}

/** Response with the balance of a bill, or with an error code and a message. */
export class ServiceConsultReply extends record('ServiceConsultReply', {
  billAmount: number.from('bill_amount').optional(),
  code: string.optional(),
  message: string.default(''),
}) {}
