import { expect, test } from 'vitest'
import { BillDataRouteArgs, BillServiceModel, ReferenceTypeModel } from '../records'
import { type BillEntry, billNotFoundCode, computeBillEntry, type EntryState, invalidReferenceCode } from './bill-entry'

const type = new ReferenceTypeModel({ referenceTypeId: 3, minReferenceLength: 6, maxReferenceLength: 10 })
const asked = type.with({ canCheckBalance: true })
const plain = new BillServiceModel({
  zlpServiceSku: 'sku',
  name: 'Energía',
  commission: 5,
  userInterface: 1,
  title: 'Energía',
  subtitle: '',
  supportedReferences: [asked],
})
const untold = plain.with({ supportedReferences: [type] })
const tolls = plain.with({ userInterface: 8, referenceAddons: ['NTE', 'SUR'], amounts: [20, 50] })
const fixed = untold.with({ userInterface: 9, amounts: [20, 50] })

const entered = { reference: '123456', submitted: 'byUser' } as const
const due = (amount: number) => ({ ...entered, fetchedBalance: { state: 'success', amount } as const })
const failed = (code: string) => ({ ...entered, fetchedBalance: { state: 'error', code, message: 'No' } as const })
const saved = { savedReference: '123456', alias: 'Casa' }

function entryOf(biller: BillServiceModel, args: Partial<BillDataRouteArgs>, known: Partial<EntryState>) {
  const all = new BillDataRouteArgs({ biller, kind: 'purchaseNewBill', ...args })
  return computeBillEntry({
    args: all,
    config: { minValidAmount: 100, maxValidAmount: 200 },
    reference: all.savedReference,
    prefix: all.prefix,
    submitted: 'no',
    fetchedBalance: { state: 'loading' },
    enteredAmount: undefined,
    alias: all.alias,
    reminder: true,
    isSaved: false,
    ...known,
  })
}

const none = undefined
const toSave = { kind: 'purchaseNewBillToSave' } as const
const toPay = { kind: 'purchaseSavedBill', amount: 3000, ...saved } as const
const again = { kind: 'payAgainBill', savedReference: '123456' } as const
const toEdit = { kind: 'editSavedBill', amount: 3000, ...saved } as const

test.each<
  [
    string,
    BillServiceModel,
    Partial<BillDataRouteArgs>,
    Partial<EntryState>,
    string,
    string | undefined,
    Partial<BillEntry>?,
  ]
>([
  ['A reference that is too short can’t be checked', plain, {}, { reference: '12345' }, 'validateButton', none],
  ['A reference of a known length can', plain, {}, { reference: '123456' }, 'validateButton', 'submit'],
  ['While the biller is asked, nothing can be done', plain, {}, entered, 'validateButton', none],
  [
    'What is due can be paid, whatever the limits',
    plain,
    {},
    due(1523.45),
    'continueButton',
    'pay',
    { amount: 1523.45 },
  ],
  ['Where nothing is due, the way leads home', plain, {}, due(0), 'goToHome', 'showNothingDue'],
  ['An unknown bill leads home', plain, {}, failed(billNotFoundCode), 'goToHome', 'goHome'],
  [
    'A wrong reference says so',
    plain,
    {},
    failed(invalidReferenceCode),
    'validateButton',
    'submit',
    { referenceError: 'No' },
  ],

  ['Without a balance the amount is typed', untold, {}, entered, 'continueButton', none, { amountSource: 'textField' }],
  ['It may be the least', untold, {}, { ...entered, enteredAmount: 100 }, 'continueButton', 'pay'],
  ['It may be the most', untold, {}, { ...entered, enteredAmount: 200 }, 'continueButton', 'pay'],
  [
    'It may not be more',
    untold,
    {},
    { ...entered, enteredAmount: 200.01 },
    'continueButton',
    none,
    { isOutOfRange: true },
  ],

  [
    'Without a prefix nobody is asked',
    tolls,
    {},
    { reference: '123456' },
    'continueButton',
    none,
    { autoSubmitDelay: none },
  ],
  [
    'With it the biller is asked by itself',
    tolls,
    {},
    { reference: '123456', prefix: 'SUR' },
    'continueButton',
    none,
    { autoSubmitDelay: 1500 },
  ],
  [
    'It is asked sooner when no sign can follow',
    tolls,
    {},
    { reference: '1234567890', prefix: 'SUR' },
    'continueButton',
    none,
    { autoSubmitDelay: 500 },
  ],
  [
    'Who hasn’t asked isn’t told that the reference is wrong, and can ask',
    tolls,
    {},
    { ...failed(invalidReferenceCode), submitted: 'automatically', prefix: 'SUR' },
    'continueButton',
    'submit',
    { referenceError: none, autoSubmitDelay: none },
  ],
  [
    'Who has is, and can ask again',
    tolls,
    {},
    { ...failed(invalidReferenceCode), prefix: 'SUR' },
    'continueButton',
    'submit',
    { referenceError: 'No' },
  ],
  [
    'One of the biller’s own amounts is chosen',
    fixed,
    {},
    entered,
    'continueButton',
    none,
    { amountSource: 'options' },
  ],
  ['It may lie outside the limits', fixed, {}, { ...entered, enteredAmount: 50 }, 'continueButton', 'pay'],

  ['A bill to save needs a name', plain, toSave, due(80), 'continueButton', none, { hasAliasField: true }],
  ['With a name it is saved', plain, toSave, { ...due(80), alias: 'Casa' }, 'continueButton', 'save'],
  [
    'Without anything due it is saved all the same',
    plain,
    toSave,
    { ...due(0), alias: 'Casa' },
    'saveButtonLabel',
    'save',
  ],
  ['Once saved it is only paid', plain, toSave, { ...due(80), alias: 'Casa', isSaved: true }, 'continueButton', 'pay'],
  [
    'A toll is saved under a name, too',
    tolls,
    toSave,
    { ...due(80), prefix: 'SUR' },
    'continueButton',
    none,
    { hasAliasField: true },
  ],

  [
    'A saved bill is paid as it is due',
    plain,
    toPay,
    {},
    'continueButton',
    'pay',
    { amount: 3000, isReferenceLocked: true },
  ],
  ['A saved toll wants its prefix first', tolls, toPay, {}, 'continueButton', none],
  [
    'A saved bill without a balance may be paid with another amount',
    untold,
    toPay,
    { enteredAmount: 150 },
    'continueButton',
    'pay',
    { amount: 150 },
  ],
  ['But not with none', untold, toPay, { enteredAmount: 0 }, 'continueButton', none],

  [
    'A bill is paid again after it was checked',
    plain,
    again,
    {},
    'validateButton',
    'submit',
    { isReferenceLocked: true },
  ],
  ['A toll is checked at once', tolls, { ...again, prefix: 'SUR' }, {}, 'continueButton', none, { autoSubmitDelay: 0 }],
  [
    'Without a reference it is typed',
    plain,
    { kind: 'payAgainBill' },
    {},
    'validateButton',
    none,
    { isReferenceLocked: false },
  ],

  [
    'A saved bill gets another name',
    plain,
    toEdit,
    { alias: 'Finca' },
    'saveButtonLabel',
    'update',
    { hasAliasField: true },
  ],
  ['It can’t lose it', plain, toEdit, { alias: ' ' }, 'saveButtonLabel', none],
  ['Without its reminder it is deleted', plain, toEdit, { reminder: false }, 'saveButtonLabel', 'delete'],
  ['A toll is edited, not paid', tolls, toEdit, {}, 'saveButtonLabel', 'update', { autoSubmitDelay: none }],
])('%s', (_, biller, args, known, label, action, more = {}) => {
  expect(entryOf(biller, args, known)).toMatchObject({ button: { label, action }, ...more })
})
