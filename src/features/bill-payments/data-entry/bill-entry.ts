import {
  type BillDataRouteArgs,
  matchReferenceType,
  type ReferenceTypeModel,
  serviceInterfaceKindFromId,
} from '../records'
import type { BillPaymentsRemoteConfig } from '../remote-config'

/** The page's arguments, the user's input and the loaded balance. */
export interface EntryState {
  readonly args: BillDataRouteArgs
  readonly config: Pick<BillPaymentsRemoteConfig, 'minValidAmount' | 'maxValidAmount'>
  readonly reference: string
  readonly prefix: string
  /** Whether and how the reference number was submitted. */
  readonly submitted: 'no' | 'byUser' | 'automatically'
  readonly fetchedBalance: BalanceState
  /** The amount that the user has typed or selected. If undefined, the user pays the amount due. */
  readonly enteredAmount: number | undefined
  readonly alias: string
  readonly reminder: boolean
  readonly isSaved: boolean
}

/** The amount due on a bill, as reported by the biller. */
export type BalanceState =
  | { readonly state: 'idle' | 'loading' }
  | { readonly state: 'success'; readonly amount: number }
  | { readonly state: 'error'; readonly code: string; readonly message: string }

export interface BillEntry {
  readonly balance: BalanceState
  /** True if the user can't edit the reference number. */
  readonly isReferenceLocked: boolean
  readonly hasPrefix: boolean
  /** Milliseconds until the reference is submitted automatically. Undefined if the user has to press the button. */
  readonly autoSubmitDelay: number | undefined
  readonly referenceError: string | undefined
  readonly amount: number
  readonly amountSource: 'biller' | 'textField' | 'options'
  readonly isOutOfRange: boolean
  readonly hasAliasField: boolean
  readonly button: EntryButton
}

interface EntryButton {
  readonly label: 'validateButton' | 'continueButton' | 'saveButtonLabel' | 'goToHome'
  /** Undefined if the button is disabled. */
  readonly action?: EntryAction
}
export type EntryAction = 'submit' | 'pay' | 'save' | 'update' | 'delete' | 'goHome' | 'showNothingDue'

/** Computes the fields, errors and button of the data entry page. */
export function computeBillEntry(state: EntryState): BillEntry {
  const { args, config, reference, prefix, enteredAmount, alias, isSaved } = state
  const { biller, kind } = args
  const interfaceKind = serviceInterfaceKindFromId(biller.userInterface)
  const hasPrefix = interfaceKind === 'billReferenceWithPrefix'
  const hasAmountOptions = hasPrefix || interfaceKind === 'billReferenceFixedAmount'
  const type = matchReferenceType(biller, reference, args.referenceTypeId)
  const balance = getBalance(state, type)
  const isKnownBill = args.savedReference !== ''
  const submitsAutomatically = hasAmountOptions && state.submitted === 'no'
  const isComplete = type !== undefined && !(hasPrefix && prefix === '')

  const amount = enteredAmount ?? (balance.state === 'success' ? balance.amount : 0)
  const isAmountUnknown = type?.canCheckBalance === false
  // With a commission of -1, users can't enter an amount. If the biller can't report one either, the bill can't be paid.
  const isAmountEditable = !hasAmountOptions && isAmountUnknown && biller.commission !== -1
  const isOutOfRange = isAmountEditable
    ? enteredAmount !== undefined && amount !== 0 && (amount < config.minValidAmount || amount > config.maxValidAmount)
    : !hasAmountOptions && isAmountUnknown && amount === 0

  return {
    balance,
    // An automatic request doesn't lock the field, because the user may still be typing.
    isReferenceLocked: isKnownBill || (balance.state === 'loading' && !hasAmountOptions),
    hasPrefix,
    autoSubmitDelay:
      submitsAutomatically && isComplete && balance.state === 'idle' && kind !== 'editSavedBill'
        ? getAutoSubmitDelay(state, isKnownBill)
        : undefined,
    referenceError: balance.state === 'error' && balance.code === invalidReferenceCode ? balance.message : undefined,
    amount,
    amountSource: hasAmountOptions ? 'options' : isAmountEditable ? 'textField' : 'biller',
    isOutOfRange,
    hasAliasField: kind === 'editSavedBill' || (kind === 'purchaseNewBillToSave' && balance.state === 'success'),
    button: computeButton(),
  }

  function computeButton(): EntryButton {
    const hasAlias = alias.trim() !== ''
    const submitLabel = hasPrefix ? 'continueButton' : 'validateButton'
    if (kind === 'editSavedBill')
      return { label: 'saveButtonLabel', action: type && hasAlias ? (state.reminder ? 'update' : 'delete') : undefined }
    if (balance.state === 'error')
      return balance.code === billNotFoundCode
        ? { label: 'goToHome', action: 'goHome' }
        : { label: submitLabel, action: 'submit' }
    if (balance.state !== 'success')
      return {
        label: submitLabel,
        action: balance.state === 'idle' && isComplete && !submitsAutomatically ? 'submit' : undefined,
      }

    const isValid = isComplete && !isOutOfRange
    if (kind === 'purchaseNewBillToSave' && !isSaved)
      return {
        label: amount > 0 ? 'continueButton' : 'saveButtonLabel',
        action: isValid && hasAlias ? 'save' : undefined,
      }
    if (amount > 0 || isAmountUnknown || (hasAmountOptions && biller.amounts?.length))
      return { label: 'continueButton', action: isValid && amount > 0 ? 'pay' : undefined }
    return { label: 'goToHome', action: 'showNothingDue' }
  }
}

/** Returns the balance of a bill, or 0 if the biller doesn't report balances. */
function getBalance(
  { args, submitted, fetchedBalance }: EntryState,
  type: ReferenceTypeModel | undefined,
): BalanceState {
  if (!type || args.kind === 'editSavedBill') return { state: 'idle' }
  if (args.kind === 'purchaseSavedBill') return { state: 'success', amount: args.amount }
  if (submitted === 'no') return { state: 'idle' }
  if (!type.canCheckBalance) return { state: 'success', amount: 0 }
  // Errors of automatic requests aren't shown, because the user may not have finished typing.
  const isAutomatic = submitted === 'automatically' && args.savedReference === ''
  return isAutomatic && fetchedBalance.state === 'error' ? { state: 'idle' } : fetchedBalance
}

/** Returns a longer delay if the reference number may be incomplete. */
function getAutoSubmitDelay({ args, reference }: EntryState, isKnownBill: boolean) {
  if (isKnownBill) return 0
  const maxLength = Math.max(...args.biller.supportedReferences.map(({ maxReferenceLength }) => maxReferenceLength))
  return reference.length < maxLength ? 1500 : 500
}

/** Removes punctuation and labels such as "Nº", "Ref. " and "Contrato: ". References may contain letters: "ABC-123" becomes "ABC123". */
export const cleanReference = (text: string) => text.replace(referenceLabel, '').replace(/[^\p{L}\d]/gu, '')

const referenceLabel =
  /^\D*(?:[:#º°№]|(?<!\p{L})(?:no?|nro|n[uú]m|ref)\.|(?<!\p{L})(?:refer[eê]ncia|ref|n[uú]mero|contrato|cuenta|conta|cliente|factura|fatura)\s+(?=\d))/iu

/** Error codes of the backend. */
export const billNotFoundCode = 'zlp.bill.payments.api.int.get.balance_not_found'
export const invalidReferenceCode = 'ACS-R2'
