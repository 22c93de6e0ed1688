import { useState } from 'react'
import { useCopy } from '../../copies/use-copy'
import { shortAmount } from '../../design-system/money/amount-formatter'
import { parseAmount } from '../../design-system/money/parse-amount'
import { type TransactionResult, trackTransaction } from '../../screen-kit/mutations/track-transaction'
import { keepResultVisible, usePageMutation } from '../../screen-kit/mutations/use-page-mutation'
import { useBackHandler, useCountry, useTrackView } from '../../screen-kit/navigation/use-page'
import { useBackendQuery } from '../../screen-kit/use-backend-query'
import { SpendingLimitModuleCopies } from './copies'
import { ExitWithAlert } from './exit-with-alert'
import { LimitEditor } from './limit-editor'
import { LimitResult } from './limit-result'
import type { CreditLinesInfo } from './records'
import { creditLines, spendingLimitChange } from './requests'

const viewedEvent = 'ZELP_CB_SPENDING_LIMIT_VIEWED'

/** Lets the user set a spending limit for the credit card. */
export default function SpendingLimitScreen() {
  const { data, isError, isFetching } = useBackendQuery(creditLines())
  const copy = useCopy(SpendingLimitModuleCopies)

  if (data) return <SpendingLimit info={data} />
  if (isError && !isFetching) return <ExitWithAlert analyticsEvent={viewedEvent} alert={copy.errorNotificationTitle} />
  return <LimitEditor />
}

/** Shows the limit editor, and the result after the user has confirmed the new limit. */
function SpendingLimit({ info: { creditLines, balance } }: { info: CreditLinesInfo }) {
  const country = useCountry()
  const creditLine = creditLines.primary
  const [editedText, setEditedText] = useState<string>()
  const [isSubmitted, setSubmitted] = useState(false)
  const mutation = usePageMutation<TransactionResult, number>(
    (mutation, limit) => {
      keepResultVisible(mutation)
      return trackTransaction(mutation, spendingLimitChange(limit))
    },
    { idempotent: true },
  )
  useTrackView(viewedEvent, { TYPE: 'SUCCESS' })
  useBackHandler(mutation.state === 'running' ? 'disabled' : undefined)

  const text = editedText ?? shortAmount(creditLine.customLimitAmount ?? creditLine.amount, country.currency)
  const limit = parseAmount(text, country.currency)
  // The slider keeps this closure from before the drag, so `editedText` still has the old value.
  const undoDrag = () => setEditedText(editedText)
  const confirm = () => {
    setSubmitted(true)
    return mutation.mutate(limit)
  }

  return isSubmitted ? (
    <LimitResult
      mutation={mutation}
      limit={limit}
      removesLimit={limit === creditLine.amount}
      onRetry={() => setSubmitted(false)}
    />
  ) : (
    <LimitEditor
      creditLine={creditLine}
      balance={balance.primary}
      text={text}
      onChange={setEditedText}
      onDragCancel={undoDrag}
      onConfirm={editedText === undefined ? undefined : confirm}
    />
  )
}
