import {
  type BillDataRouteArgs,
  matchReferenceType,
  type ReferenceTypeModel,
  serviceInterfaceKindFromId,
} from '../records'
import type { BillPaymentsRemoteConfig } from '../remote-config'

/** All that is known while a bill is entered. */
export interface EntryState {
  readonly args: BillDataRouteArgs
  readonly config: Pick<BillPaymentsRemoteConfig, 'minValidAmount' | 'maxValidAmount'>
  readonly reference: string
  readonly prefix: string
  /** Whether the biller was asked what is due, and by whom: a reference that rests for a moment is asked about as well. */
  readonly submitted: 'no' | 'byUser' | 'byItself'
  /** What came of asking. */
  readonly fetchedBalance: BalanceState
  /** What the user has typed or chosen. Until then, what is due holds. */
  readonly enteredAmount: number | undefined
  readonly alias: string
  readonly reminder: boolean
  /** The new bill is among the saved ones by now. */
  readonly isSaved: boolean
}

/** What the biller says is due. */
export type BalanceState =
  | { readonly state: 'idle' | 'loading' }
  | { readonly state: 'success'; readonly amount: number }
  | { readonly state: 'error'; readonly code: string; readonly message: string }

export interface BillEntry {
  readonly balance: BalanceState
  /** It belongs to a bill that is there already, or the user waits for the biller's word on it. */
  readonly isReferenceLocked: boolean
  readonly hasPrefix: boolean
  /** After how many milliseconds the biller is asked without a press; undefined for never. */
  readonly autoSubmitDelay: number | undefined
  readonly referenceError: string | undefined
  readonly amount: number
  readonly amountSource: 'biller' | 'typing' | 'choice'
  readonly isOutOfRange: boolean
  readonly hasAliasField: boolean
  readonly button: EntryButton
}

interface EntryButton {
  readonly label: 'validateButton' | 'continueButton' | 'saveButtonLabel' | 'goToHome'
  /** Undefined while something is missing. */
  readonly action?: EntryAction
}
export type EntryAction = 'submit' | 'pay' | 'save' | 'update' | 'delete' | 'goHome' | 'tellNothingIsDue'

/** What the data entry shows, what is wrong with it, and what its button does. */
export function computeBillEntry(known: EntryState): BillEntry {
  const { args, config, reference, prefix, enteredAmount: ownAmount, alias, isSaved } = known
  const { biller, kind } = args
  const interfaceKind = serviceInterfaceKindFromId(biller.userInterface)
  const hasPrefix = interfaceKind === 'billReferenceWithPrefix'
  const hasChoice = hasPrefix || interfaceKind === 'billReferenceFixedAmount'
  const type = matchReferenceType(biller, reference)
  const consult = consultOf(known, type)
  const isKnownBill = args.savedReference !== ''
  const waitsForRest = hasChoice && known.submitted === 'no'
  const isComplete = type !== undefined && !(hasPrefix && prefix === '')

  const amount = ownAmount ?? (consult.state === 'success' ? consult.amount : 0)
  const canBeTyped = !hasChoice && type?.canCheckBalance === false && biller.commission !== -1
  const isOutOfRange =
    canBeTyped &&
    ownAmount !== undefined &&
    amount !== 0 &&
    (amount < config.minValidAmount || amount > config.maxValidAmount)

  return {
    balance: consult,
    // A biller that is asked without a press may have been asked too early.
    isReferenceLocked: isKnownBill || (consult.state === 'loading' && !hasChoice),
    hasPrefix,
    autoSubmitDelay:
      waitsForRest && isComplete && consult.state === 'idle' && kind !== 'editSavedBill'
        ? pauseAfter(known, isKnownBill)
        : undefined,
    referenceError: consult.state === 'error' && consult.code === invalidReferenceCode ? consult.message : undefined,
    amount,
    amountSource: hasChoice ? 'choice' : canBeTyped ? 'typing' : 'biller',
    isOutOfRange,
    hasAliasField: kind === 'editSavedBill' || (kind === 'purchaseNewBillToSave' && consult.state === 'success'),
    button: button(),
  }

  function button(): EntryButton {
    const hasAlias = alias.trim() !== ''
    const askBiller = hasPrefix ? 'continueButton' : 'validateButton'
    if (kind === 'editSavedBill')
      return { label: 'saveButtonLabel', action: type && hasAlias ? (known.reminder ? 'update' : 'delete') : undefined }
    if (consult.state === 'error')
      return consult.code === billNotFoundCode
        ? { label: 'goToHome', action: 'goHome' }
        : { label: askBiller, action: 'submit' }
    if (consult.state !== 'success')
      return {
        label: askBiller,
        action: consult.state === 'idle' && isComplete && !waitsForRest ? 'submit' : undefined,
      }

    const isFine = isComplete && !isOutOfRange
    if (kind === 'purchaseNewBillToSave' && !isSaved)
      return {
        label: amount > 0 ? 'continueButton' : 'saveButtonLabel',
        action: isFine && hasAlias ? 'save' : undefined,
      }
    if (amount > 0 || canBeTyped || (hasChoice && biller.amounts?.length))
      return { label: 'continueButton', action: isFine && amount > 0 ? 'pay' : undefined }
    return { label: 'goToHome', action: 'tellNothingIsDue' }
  }
}

/** A saved bill knows what is due on it, and some billers can't be asked: then the user says how much. */
function consultOf(
  { args, submitted, fetchedBalance: reply }: EntryState,
  type: ReferenceTypeModel | undefined,
): BalanceState {
  if (!type || args.kind === 'editSavedBill') return { state: 'idle' }
  if (args.kind === 'purchaseSavedBill') return { state: 'success', amount: args.amount }
  if (submitted === 'no') return { state: 'idle' }
  if (!type.canCheckBalance) return { state: 'success', amount: 0 }
  // Who hasn't asked may still be copying the number, and isn't told that half of it is wrong.
  const isUnasked = submitted === 'byItself' && args.savedReference === ''
  return isUnasked && reply.state === 'error' ? { state: 'idle' } : reply
}

/** People pause while they copy a number from paper. Asked too early, a biller would know nothing of the half of it. */
function pauseAfter({ args, reference }: EntryState, isKnownBill: boolean) {
  if (isKnownBill) return 0
  const longest = Math.max(...args.biller.supportedReferences.map(({ maxReferenceLength }) => maxReferenceLength))
  return reference.length < longest ? 1500 : 500
}

/** The backend's codes for a bill that the biller doesn't know, and for a reference that can't be right. */
export const billNotFoundCode = 'zlp.bill.payments.api.int.get.balance_not_found'
export const invalidReferenceCode = 'ACS-R2'
