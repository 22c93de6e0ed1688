import { useEffect, useEffectEvent } from 'react'
import { useCopy } from '../../../copies/use-copy'
import { showErrorAlert, showSuccessAlert } from '../../../host-bridge/alerts'
import { withTimeout } from '../../../host-bridge/call-host'
import { customFailureMessage } from '../../../screen-kit/mutations/failure-message'
import type { Mutation } from '../../../screen-kit/mutations/mutation'
import { hadNoEffect, NotSentError } from '../../../screen-kit/mutations/mutation-errors'
import { usePageMutation } from '../../../screen-kit/mutations/use-page-mutation'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { billsChanged } from '../bills-changed'
import { buildPaymentSummary, formatFee } from '../checkout/build-payment-summary'
import { MoneyLabels, PaymentReference } from '../checkout/records'
import { BillPaymentsDataModuleCopies } from '../copies'
import { useMarket } from '../market'
import {
  type BillDataRouteArgs,
  matchReferenceType,
  RecurringPaymentRequest,
  RecurringPaymentUpdate,
  type SavedBillModel,
} from '../records'
import {
  createRecurringPayment,
  deleteRecurringPayment,
  isBillSaved,
  updateRecurringPayment,
} from '../saved-services/saved-bills'
import { billNotFoundCode, type EntryAction, invalidReferenceCode } from './bill-entry'
import type { BillDraft } from './use-bill-entry'

/** Returns the press handlers for the button of the data entry page. */
export function useEntryActions(args: BillDataRouteArgs, draft: BillDraft) {
  const { biller, recurringPaymentId } = args
  const copy = useCopy(BillPaymentsDataModuleCopies)
  const market = useMarket()
  const { page, country } = usePage()
  const { reference, prefix, amount, balance, submittedAt } = draft
  const alias = draft.alias.trim()
  const referenceTypeId = matchReferenceType(biller, reference, args.referenceTypeId)?.referenceTypeId ?? 0

  const goHome = () => page.open(market.route('bill_payments/home'), { clearStack: true, transition: 'right' })
  /** Resolves when the user closes the alert, or after 5 seconds. */
  const waitForAlert = (alert: Promise<unknown>) => withTimeout(5000, alert).catch(() => undefined)

  const pay = () =>
    page.open(market.route('bill_payments/payment_summary'), {
      argument: buildPaymentSummary('billPayments', {
        biller,
        amount,
        serviceName: biller.name,
        referenceTypeId,
        references: [new PaymentReference({ id: 'bill_id', value: prefix + reference })],
        categoryId: biller.categories?.[0]?.id ?? 0,
        details: [
          ...(draft.hasPrefix ? [[copy.prefix, prefix] as const] : []),
          [copy.numberReference, reference],
          [copy.companyName, biller.name],
        ],
        labels: new MoneyLabels({
          amount: copy.amountTitle,
          fee: copy.commissionTitle,
          free: formatFee(biller, copy.freeCommissionTitle, country.currency),
          total: copy.totalAmount,
        }),
      }),
      transition: 'right',
    })

  /** Texts and requests for saving, updating and deleting a bill. */
  const savedBillChanges = {
    save: {
      successMessage: copy.billSavedSuccess,
      async send(mutation: Mutation<void>) {
        const { zlpServiceSku: zlpSku, categoryId } = biller
        const bill = new RecurringPaymentRequest({ alias, zlpSku, categoryId, reference, referenceTypeId })
        const { status } = await mutation.send(createRecurringPayment(market, bill))
        if (status !== 'CREATED') throw new Error(`Unexpected status of a new saved bill: “${status}”`)
      },
      matches: (bill: SavedBillModel) => bill.reference === reference && bill.zlpSku === biller.zlpServiceSku,
    },
    update: {
      successMessage: copy.savedBillEditedSuccessfully,
      send: (mutation: Mutation<void>) =>
        mutation.send(updateRecurringPayment(market, recurringPaymentId, new RecurringPaymentUpdate({ alias }))),
      matches: (bill: SavedBillModel) => bill.billId === recurringPaymentId && bill.alias === alias,
    },
    delete: {
      successMessage: copy.savedBillDeletedSuccessfully,
      send: (mutation: Mutation<void>) => mutation.send(deleteRecurringPayment(market, recurringPaymentId)),
      matches: (bill: SavedBillModel) => bill.billId === recurringPaymentId,
    },
  }
  async function sendChange(mutation: Mutation<void>, type: keyof typeof savedBillChanges) {
    const { send, matches } = savedBillChanges[type]
    try {
      await send(mutation)
    } catch (error) {
      if (hadNoEffect(error)) throw error
      // The response was lost, so check whether the bill has changed.
      const isInList = await isBillSaved(market, matches)
      if (isInList === undefined) throw error
      const wasChanged = type === 'delete' ? !isInList : isInList
      if (!wasChanged) throw new NotSentError('The saved bills are unchanged', { cause: error })
    }
  }
  const mutation = usePageMutation(sendChange, { invalidates: billsChanged })
  const submitChange = (type: keyof typeof savedBillChanges) => async () => {
    const result = await mutation.mutate(type)
    if (result.state !== 'succeeded') {
      showErrorAlert(customFailureMessage(result, copy.genericErrorMsg))
      return goHome()
    }
    showSuccessAlert(savedBillChanges[type].successMessage)
    if (type !== 'save' || amount === 0) return goHome()
    draft.change({ isSaved: true })
    pay()
  }

  const handleBalanceError = useEffectEvent(() => {
    if (balance.state !== 'error' || balance.code === invalidReferenceCode) return
    const message = balance.code === billNotFoundCode ? balance.message : copy.genericErrorMsg
    page.runOnce(`balance of ${submittedAt}`, () =>
      waitForAlert(showErrorAlert(message)).then(() => goHomeUnlessRetried(submittedAt)),
    )
  })
  const goHomeUnlessRetried = useEffectEvent((failedAt: number | undefined) => {
    if (submittedAt === failedAt) goHome()
  })
  useEffect(() => {
    if (balance.state === 'error') handleBalanceError()
  }, [balance.state])

  const actions: Record<EntryAction, () => unknown> = {
    submit: () => draft.submit('byUser'),
    pay,
    save: submitChange('save'),
    update: submitChange('update'),
    delete: submitChange('delete'),
    goHome,
    showNothingDue: () => waitForAlert(showSuccessAlert(copy.serviceWithAmountAsZeroMessage)).then(goHome),
  }
  return { actions, isSubmitting: mutation.state === 'running' }
}
