/*
 * Checks the rules of the data entry page without rendering it. Most cases are rows of a table:
 * `entryOf` fills in a complete page state around the few values a row gives, `computeBillEntry`
 * derives the entry, and the row states the expected button and any other fields of interest. A
 * second table covers how pasted reference numbers are cleaned.
 */
import { expect, test } from 'vitest'
import { BillDataRouteArgs, BillServiceModel, ReferenceTypeModel } from '../records'
import {
  type BillEntry,
  billNotFoundCode,
  cleanReference,
  computeBillEntry,
  type EntryState,
  invalidReferenceCode,
} from './bill-entry'

/**
 * References need 6 to 10 characters: "12345" is too short, "123456" is just long enough and
 * "1234567890" reaches the maximum, which shortens the automatic pause. Without `canCheckBalance`,
 * the type stands for a biller that can't report a balance.
 */
const type = new ReferenceTypeModel({ referenceTypeId: 3, minReferenceLength: 6, maxReferenceLength: 10 })
const checkableType = type.with({ canCheckBalance: true })
/**
 * The plain case: neither a prefix nor preset amounts, and a balance that has to be requested with
 * the button. The other billers are variations of this one.
 */
const withBalance = new BillServiceModel({
  zlpServiceSku: 'sku',
  name: 'Energía',
  commission: 5,
  userInterface: 1,
  title: 'Energía',
  subtitle: '',
  supportedReferences: [checkableType],
})
/**
 * Once the reference is submitted, the balance counts as 0 without a request, and the user types
 * the amount.
 */
const withoutBalance = withBalance.with({ supportedReferences: [type] })
/**
 * A commission of -1 forbids typing an amount. As no balance can be requested either, the amount
 * stays 0 and counts as out of range, unless a saved bill brings its own.
 */
const unpayable = withoutBalance.with({ commission: -1 })
/**
 * Needs a prefix besides the reference, offers preset amounts and requests its balance
 * automatically, so its button reads "continue" from the start.
 */
const tollRoad = withBalance.with({ userInterface: 8, referenceAddons: ['NTE', 'SUR'], amounts: [20, 50] })
/**
 * Preset amounts without a prefix. The balance is 0 after submission, so the button waits for a
 * selection.
 */
const fixedAmounts = withoutBalance.with({ userInterface: 9, amounts: [20, 50] })

/**
 * Doesn't set a fetched balance, so `entryOf` leaves it loading. That shows only for billers that
 * can report a balance.
 */
const entered = { reference: '123456', submitted: 'byUser' } as const
/**
 * The user submitted the reference, and the biller reported this amount.
 */
const due = (amount: number) => ({ ...entered, fetchedBalance: { state: 'success', amount } as const })
/**
 * The message "No" is what `referenceError` has to contain in the cases that show the error.
 */
const failed = (code: string) => ({ ...entered, fetchedBalance: { state: 'error', code, message: 'No' } as const })
/**
 * A non-empty saved reference makes the bill a known one, which locks the reference field.
 */
const saved = { savedReference: '123456', alias: 'Casa' }

/**
 * Builds the entry for one row. Values in `args` describe how the page was opened, values in
 * `state` what has happened since.
 */
function entryOf(biller: BillServiceModel, args: Partial<BillDataRouteArgs>, state: Partial<EntryState>) {
  // The spread comes last, so that a row can replace the default kind.
  const all = new BillDataRouteArgs({ biller, kind: 'purchaseNewBill', ...args })
  // The limits are 100 and 200, so amounts such as 80 or 3000 show where the limits don't apply.
  // Reference, prefix and alias start with the values from the arguments, and `state` overrides
  // them at the end. The loading balance is only a default: `computeBillEntry` ignores it before
  // submission, while a bill is edited, and for a saved bill that brings its amount.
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
    ...state,
  })
}

/**
 * As an action, it means that the button is disabled. In the expected fields, it means that the
 * value must be undefined.
 */
const none = undefined
/**
 * Shows the name field once the balance is known. The button then saves the bill, and pays only
 * after `isSaved` is true.
 */
const toSave = { kind: 'purchaseNewBillToSave' } as const
/**
 * The amount of 3000 acts as a loaded balance, without a submission. It exceeds the maximum of 200
 * but stays payable, because the limits apply only to amounts that the user enters.
 */
const toPay = { kind: 'purchaseSavedBill', amount: 3000, ...saved } as const
/**
 * The reference is known but the amount isn't, so the balance has to be requested again.
 */
const payAgain = { kind: 'payAgainBill', savedReference: '123456' } as const
/**
 * While a bill is edited, its balance stays idle and its amount is ignored. The button depends on
 * the reference type, the name and the reminder.
 */
const toEdit = { kind: 'editSavedBill', amount: 3000, ...saved } as const

// The columns are title, biller, arguments, state, button label, button action and further
// expected fields. Some rows guard subtle paths. An entered 0 isn't reported as out of range, yet
// the button stays disabled, because paying needs an amount above 0. After a failed automatic
// request the balance is idle again, and as `submitted` is no longer "no", the button takes over.
// In the row with two reference types, "123456" fits both; the ID 3 selects the one that can check
// a balance, whereas type 4 would give a balance of 0 at once.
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
  ['a too short reference disables the button', withBalance, {}, { reference: '12345' }, 'validateButton', none],
  [
    'a reference with a valid length enables the button',
    withBalance,
    {},
    { reference: '123456' },
    'validateButton',
    'submit',
  ],
  ['the button is disabled while the balance is loading', withBalance, {}, entered, 'validateButton', none],
  [
    'the balance can be paid even if it exceeds the limits',
    withBalance,
    {},
    due(1523.45),
    'continueButton',
    'pay',
    { amount: 1523.45 },
  ],
  ['if nothing is due, the button opens the home page', withBalance, {}, due(0), 'goToHome', 'showNothingDue'],
  [
    'if the biller doesn’t know the bill, the button opens the home page',
    withBalance,
    {},
    failed(billNotFoundCode),
    'goToHome',
    'goHome',
  ],
  [
    'an invalid reference shows the error message',
    withBalance,
    {},
    failed(invalidReferenceCode),
    'validateButton',
    'submit',
    { referenceError: 'No' },
  ],

  [
    'the user types the amount if the biller can’t report a balance',
    withoutBalance,
    {},
    entered,
    'continueButton',
    none,
    { amountSource: 'textField' },
  ],
  [
    'the typed amount can be the minimum',
    withoutBalance,
    {},
    { ...entered, enteredAmount: 100 },
    'continueButton',
    'pay',
  ],
  [
    'the typed amount can be the maximum',
    withoutBalance,
    {},
    { ...entered, enteredAmount: 200 },
    'continueButton',
    'pay',
  ],
  [
    'the typed amount can’t exceed the maximum',
    withoutBalance,
    {},
    { ...entered, enteredAmount: 200.01 },
    'continueButton',
    none,
    { isOutOfRange: true },
  ],

  [
    'a bill can’t be paid if neither the user nor the biller can tell its amount',
    unpayable,
    {},
    entered,
    'continueButton',
    none,
    { amountSource: 'biller', isOutOfRange: true },
  ],
  [
    'a saved bill with an amount can still be paid',
    unpayable,
    toPay,
    {},
    'continueButton',
    'pay',
    { isOutOfRange: false },
  ],
  [
    'a bill with fixed amounts doesn’t count as paid if the list is empty',
    fixedAmounts.with({ amounts: [] }),
    {},
    entered,
    'continueButton',
    none,
  ],

  [
    'the balance isn’t requested without a prefix',
    tollRoad,
    {},
    { reference: '123456' },
    'continueButton',
    none,
    { autoSubmitDelay: none },
  ],
  [
    'the balance is requested automatically after a pause',
    tollRoad,
    {},
    { reference: '123456', prefix: 'SUR' },
    'continueButton',
    none,
    { autoSubmitDelay: 1500 },
  ],
  [
    'the pause is shorter for a reference with the maximum length',
    tollRoad,
    {},
    { reference: '1234567890', prefix: 'SUR' },
    'continueButton',
    none,
    { autoSubmitDelay: 500 },
  ],
  [
    'an automatic balance request hides its error, and the user can request the balance',
    tollRoad,
    {},
    { ...failed(invalidReferenceCode), submitted: 'automatically', prefix: 'SUR' },
    'continueButton',
    'submit',
    { referenceError: none, autoSubmitDelay: none },
  ],
  [
    'a balance request by the user shows its error, and can be retried',
    tollRoad,
    {},
    { ...failed(invalidReferenceCode), prefix: 'SUR' },
    'continueButton',
    'submit',
    { referenceError: 'No' },
  ],
  [
    'the user selects one of the biller’s fixed amounts',
    fixedAmounts,
    {},
    entered,
    'continueButton',
    none,
    { amountSource: 'options' },
  ],
  [
    'a fixed amount can be outside the limits',
    fixedAmounts,
    {},
    { ...entered, enteredAmount: 50 },
    'continueButton',
    'pay',
  ],

  [
    'a bill can’t be saved without a name',
    withBalance,
    toSave,
    due(80),
    'continueButton',
    none,
    { hasAliasField: true },
  ],
  ['a bill with a name can be saved', withBalance, toSave, { ...due(80), alias: 'Casa' }, 'continueButton', 'save'],
  [
    'a bill can be saved even if nothing is due',
    withBalance,
    toSave,
    { ...due(0), alias: 'Casa' },
    'saveButtonLabel',
    'save',
  ],
  [
    'a bill that was just saved can only be paid',
    withBalance,
    toSave,
    { ...due(80), alias: 'Casa', isSaved: true },
    'continueButton',
    'pay',
  ],
  [
    'a toll can’t be saved without a name',
    tollRoad,
    toSave,
    { ...due(80), prefix: 'SUR' },
    'continueButton',
    none,
    { hasAliasField: true },
  ],

  [
    'a saved bill is paid with its balance',
    withBalance,
    toPay,
    {},
    'continueButton',
    'pay',
    { amount: 3000, isReferenceLocked: true },
  ],
  ['a saved toll can’t be paid without a prefix', tollRoad, toPay, {}, 'continueButton', none],
  [
    'the amount of a saved bill can be changed if the biller can’t report a balance',
    withoutBalance,
    toPay,
    { enteredAmount: 150 },
    'continueButton',
    'pay',
    { amount: 150 },
  ],
  [
    'the amount of a saved bill can’t be changed to 0',
    withoutBalance,
    toPay,
    { enteredAmount: 0 },
    'continueButton',
    none,
  ],

  [
    'an earlier bill can be paid again after a new balance request',
    withBalance,
    payAgain,
    {},
    'validateButton',
    'submit',
    { isReferenceLocked: true },
  ],
  [
    'the reference type of the earlier payment decides whether a balance is requested',
    withBalance.with({ supportedReferences: [type.with({ referenceTypeId: 4 }), checkableType] }),
    { ...payAgain, referenceTypeId: 3 },
    entered,
    'validateButton',
    none,
    { balance: { state: 'loading' } },
  ],
  [
    'the balance of an earlier toll is requested immediately',
    tollRoad,
    { ...payAgain, prefix: 'SUR' },
    {},
    'continueButton',
    none,
    { autoSubmitDelay: 0 },
  ],
  [
    'the user types the reference if an earlier payment has none',
    withBalance,
    { kind: 'payAgainBill' },
    {},
    'validateButton',
    none,
    { isReferenceLocked: false },
  ],

  [
    'a saved bill can be renamed',
    withBalance,
    toEdit,
    { alias: 'Finca' },
    'saveButtonLabel',
    'update',
    { hasAliasField: true },
  ],
  ['the name of a saved bill can’t be removed', withBalance, toEdit, { alias: ' ' }, 'saveButtonLabel', none],
  [
    'a saved bill is deleted when its reminder is turned off',
    withBalance,
    toEdit,
    { reminder: false },
    'saveButtonLabel',
    'delete',
  ],
  [
    'the balance isn’t requested while a saved toll is edited',
    tollRoad,
    toEdit,
    {},
    'saveButtonLabel',
    'update',
    { autoSubmitDelay: none },
  ],
])('%s', (_, biller, args, state, label, action, expected = {}) => {
  // `toMatchObject` ignores fields that a row doesn't list, but label and action are compared in
  // every row.
  expect(entryOf(biller, args, state)).toMatchObject({ button: { label, action }, ...expected })
})

// A label is removed only in front of the first digit, and the remaining punctuation and spaces
// afterwards. "Contrato No. 200.944/17" first loses "Contrato No." and then its space, dot and
// slash, leaving "20094417". A colon ends a label, so the letters after it survive: "AB-944 17"
// becomes "AB94417". The last rows protect references that merely begin like a label: "NO" without
// a dot and "REF" followed by a hyphen are part of the number.
test.each([
  ['200944-17', '20094417'],
  ['Nº20094417', '20094417'],
  ['Contrato No. 200.944/17', '20094417'],
  ['Número de referencia: AB-944 17', 'AB94417'],
  ['Referencia 20094417', '20094417'],
  ['Nº de contrato 20094417', '20094417'],
  ['ABC 123-456', 'ABC123456'],
  ['NO123456', 'NO123456'],
  ['REF-123456', 'REF123456'],
])('the reference %s is sent as %s', (text, reference) => expect(cleanReference(text)).toBe(reference))
