import { BillDataRouteArgs, type BillPaymentRecordModel, type BillServiceModel, isOfKind } from '../records'

/** The data entry for a bill that was paid before, with the reference that it had. */
export function payAgainArgs(payment: BillPaymentRecordModel) {
  const { prefix, reference } = splitReferencePrefix(referenceOf(payment) ?? '', payment.service)
  return new BillDataRouteArgs({
    biller: payment.service,
    kind: 'payAgainBill',
    savedReference: reference,
    referenceTypeId: Math.trunc(payment.referenceTypeId),
    prefix,
  })
}

export const referenceOf = ({ references }: BillPaymentRecordModel) => references?.[0]?.value

/** A prefix was paid as part of the reference. One that the biller no longer has leaves nothing to go by. */
function splitReferencePrefix(reference: string, { userInterface, referenceAddons }: BillServiceModel) {
  if (!isOfKind(userInterface, 'billReferenceWithPrefix') || !referenceAddons?.length) return { prefix: '', reference }
  const prefix = referenceAddons.find(prefix => reference.startsWith(prefix))
  return prefix === undefined ? { prefix: '', reference: '' } : { prefix, reference: reference.slice(prefix.length) }
}
