import { BillDataRouteArgs, type BillPaymentRecordModel, type BillServiceModel, isInterfaceKind } from '../records'

/** Returns the route parameters for paying a bill again. */
export function payAgainArgs(payment: BillPaymentRecordModel) {
  const { prefix, reference } = splitReferencePrefix(referenceOf(payment)?.trim() ?? '', payment.service)
  return new BillDataRouteArgs({
    biller: payment.service,
    kind: 'payAgainBill',
    savedReference: reference,
    referenceTypeId: Math.trunc(payment.referenceTypeId),
    prefix,
  })
}

export const referenceOf = ({ references }: BillPaymentRecordModel) => references?.[0]?.value

/** Splits a reference number into its prefix and the rest. Returns empty strings if the biller no longer offers the prefix. */
function splitReferencePrefix(reference: string, { userInterface, referenceAddons }: BillServiceModel) {
  if (!isInterfaceKind(userInterface, 'billReferenceWithPrefix') || !referenceAddons?.length)
    return { prefix: '', reference }
  const prefix = referenceAddons.find(prefix => reference.startsWith(prefix))
  return prefix === undefined ? { prefix: '', reference: '' } : { prefix, reference: reference.slice(prefix.length) }
}
