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
import { buildCheckout, formatFee } from '../checkout/build-checkout'
import { MoneyLabels, PaymentReference } from '../checkout/records'
import { BillPaymentsDataModuleCopies } from '../copies'
import { useEdition } from '../edition'
import { type BillDataRouteArgs, matchReferenceType, type SavedBillModel } from '../records'
import { isBillSaved } from '../saved-services/saved-bills'
import { billNotFoundCode, type EntryAction, invalidReferenceCode } from './bill-entry'
import { RecurringPaymentRequest, RecurringPaymentUpdate } from './records'
import { createRecurringPayment, deleteRecurringPayment, updateRecurringPayment } from './requests'
import type { BillDraft } from './use-bill-entry'

/** What the button of the data entry does. It also takes the user home when the biller can't say what is due. */
export function useEntryActions({ biller, recurringPaymentId }: BillDataRouteArgs, draft: BillDraft) {
  const copy = useCopy(BillPaymentsDataModuleCopies)
  const edition = useEdition()
  const { page, country } = usePage()
  const { reference, prefix, amount, balance: consult, submittedAt } = draft
  const alias = draft.alias.trim()
  const referenceTypeId = matchReferenceType(biller, reference)?.referenceTypeId ?? 0

  const goHome = () => page.open(edition.route('bill_payments/home'), { clearStack: true, transition: 'right' })
  /** A host that stays silent holds nobody up. */
  const read = (alert: Promise<unknown>) => withTimeout(5000, alert).catch(() => undefined)

  const pay = () =>
    page.open(edition.route('bill_payments/payment_summary'), {
      argument: buildCheckout('billPayments', {
        biller,
        amount,
        serviceName: biller.name,
        referenceTypeId,
        references: [new PaymentReference({ id: 'bill_id', value: prefix + reference })],
        categoryId: biller.categories?.[0]?.id ?? 0,
        facts: [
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

  const changes = {
    save: {
      told: copy.billSavedSuccess,
      async send(mutation: Mutation<void>) {
        const { zlpServiceSku: zlpSku, categoryId } = biller
        const bill = new RecurringPaymentRequest({ alias, zlpSku, categoryId, reference, referenceTypeId })
        const { status } = await mutation.send(createRecurringPayment(edition, bill))
        if (status !== 'CREATED') throw new Error(`A bill that was to be saved is “${status}”`)
      },
      isIt: (bill: SavedBillModel) => bill.reference === reference && bill.zlpSku === biller.zlpServiceSku,
    },
    update: {
      told: copy.savedBillEditedSuccessfully,
      send: (mutation: Mutation<void>) =>
        mutation.send(updateRecurringPayment(edition, recurringPaymentId, new RecurringPaymentUpdate({ alias }))),
      isIt: (bill: SavedBillModel) => bill.billId === recurringPaymentId && bill.alias === alias,
    },
    delete: {
      told: copy.savedBillDeletedSuccessfully,
      send: (mutation: Mutation<void>) => mutation.send(deleteRecurringPayment(edition, recurringPaymentId)),
      isIt: (bill: SavedBillModel) => bill.billId === recurringPaymentId,
    },
  }
  async function carryOut(mutation: Mutation<void>, change: keyof typeof changes) {
    const { send, isIt } = changes[change]
    try {
      await send(mutation)
    } catch (error) {
      // Who is told of a failure does it again, so after a lost answer the saved bills say what came of it.
      if (hadNoEffect(error)) throw error
      const isThere = await isBillSaved(edition, isIt)
      if (isThere === undefined) throw error
      if (isThere === (change === 'delete')) throw new NotSentError('The saved bills are as before', { cause: error })
    }
  }
  const mutation = usePageMutation(carryOut, { invalidates: billsChanged })
  const change = (change: keyof typeof changes) => async () => {
    const result = await mutation.mutate(change)
    if (result.state !== 'succeeded') {
      showErrorAlert(customFailureMessage(result, copy.genericErrorMsg))
      return goHome()
    }
    showSuccessAlert(changes[change].told)
    if (change !== 'save' || amount === 0) return goHome()
    draft.change({ isSaved: true })
    pay()
  }

  const giveUp = useEffectEvent(() => {
    if (consult.state !== 'error' || consult.code === invalidReferenceCode) return
    const words = consult.code === billNotFoundCode ? consult.message : copy.genericErrorMsg
    page.runOnce(`consult of ${submittedAt}`, () => read(showErrorAlert(words)).then(() => goHomeFrom(submittedAt)))
  })
  /** Whoever has gone on meanwhile, with another reference or by asking again, stays. */
  const goHomeFrom = useEffectEvent((failedConsult: number | undefined) => {
    if (submittedAt === failedConsult) goHome()
  })
  useEffect(() => {
    if (consult.state === 'error') giveUp()
  }, [consult.state])

  const actions: Record<EntryAction, () => unknown> = {
    submit: () => draft.submit('byUser'),
    pay,
    save: change('save'),
    update: change('update'),
    delete: change('delete'),
    goHome,
    tellNothingIsDue: () => read(showSuccessAlert(copy.serviceWithAmountAsZeroMessage)).then(goHome),
  }
  return { actions, isChanging: mutation.state === 'running' }
}
