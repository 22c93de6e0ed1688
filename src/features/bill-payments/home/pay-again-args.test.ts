import { expect, test } from 'vitest'
import { BillPaymentRecordModel, BillServiceModel, PaymentRecordReference } from '../records'
import { payAgainArgs } from './pay-again-args'

const withPrefix = 8
const withoutPrefix = 1

test.each([
  [
    'a prefix that the biller still has',
    withPrefix,
    ['NTE', 'SUR'],
    'SUR700',
    { prefix: 'SUR', savedReference: '700' },
  ],
  ['a prefix that the biller no longer has', withPrefix, ['NTE'], 'SUR700', { prefix: '', savedReference: '' }],
  ['a reference shorter than a prefix', withPrefix, ['NORTE'], 'NO', { prefix: '', savedReference: '' }],
  ['a biller without prefixes', withoutPrefix, ['SUR'], 'SUR700', { prefix: '', savedReference: 'SUR700' }],
  ['spaces around its reference', withoutPrefix, undefined, ' 700 ', { prefix: '', savedReference: '700' }],
  ['no reference', withoutPrefix, undefined, undefined, { prefix: '', savedReference: '' }],
])(
  'finds the prefix and the reference of a payment with %s',
  (_, userInterface, referenceAddons, reference, expected) => {
    const service = new BillServiceModel({
      zlpServiceSku: 'sku',
      name: 'Peaje',
      commission: 0,
      userInterface,
      title: 'Peaje',
      subtitle: '',
      supportedReferences: [],
      referenceAddons,
    })
    const references =
      reference === undefined ? [] : [new PaymentRecordReference({ id: 'bill_id', value: reference, type: '' })]
    const args = payAgainArgs(new BillPaymentRecordModel({ service, references, referenceTypeId: 3.9 }))
    expect(args).toMatchObject({ kind: 'payAgainBill', referenceTypeId: 3, ...expected })
  },
)
