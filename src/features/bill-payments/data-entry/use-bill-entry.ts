import { useQuery } from '@tanstack/react-query'
import { useState } from 'react'
import { send } from '../../../host-bridge/backend-request'
import { delay } from '../../../host-bridge/call-host'
import { useMarket } from '../market'
import { type BillDataRouteArgs, matchReferenceType } from '../records'
import type { BillPaymentsRemoteConfig } from '../remote-config'
import { type BalanceState, computeBillEntry, type EntryState } from './bill-entry'
import { ServiceConsultRequest } from './records'
import { consultService } from './requests'

/** The user's input on the data entry page. */
interface Draft {
  readonly reference: string
  readonly prefix: string
  readonly submitted: EntryState['submitted']
  /** Timestamp of the last submit. A new timestamp reloads the balance. */
  readonly submittedAt: number | undefined
  readonly enteredAmount: number | undefined
  readonly alias: string
  readonly reminder: boolean
  readonly isSaved: boolean
}

export type BillDraft = ReturnType<typeof useBillEntry>

/** The state of the page on which the user enters the reference number and amount of a bill. */
export function useBillEntry(args: BillDataRouteArgs, config: BillPaymentsRemoteConfig) {
  const [draft, setDraft] = useState<Draft>({
    reference: args.savedReference,
    prefix: args.prefix,
    submitted: 'no',
    submittedAt: undefined,
    enteredAmount: undefined,
    alias: args.alias,
    reminder: true,
    isSaved: false,
  })
  const change = (changes: Partial<Draft>) => setDraft(draft => ({ ...draft, ...changes }))
  const { reference } = draft
  const fetchedBalance = useBalance(args, reference, draft.submittedAt)

  return {
    ...draft,
    ...computeBillEntry({ ...draft, args, config, fetchedBalance }),
    change,
    /** Updates the reference number. A different number also resets the balance and the amount. */
    changeReference: (reference: string) =>
      change({ reference, submitted: 'no', submittedAt: undefined, enteredAmount: undefined, isSaved: false }),
    submit: (submitted: 'byUser' | 'automatically') => change({ submitted, submittedAt: Date.now() }),
  }
}

function useBalance(
  { biller, referenceTypeId }: BillDataRouteArgs,
  reference: string,
  submittedAt: number | undefined,
): BalanceState {
  const market = useMarket()
  const type = matchReferenceType(biller, reference, referenceTypeId)
  const request = consultService(
    market,
    new ServiceConsultRequest({
      reference,
      referenceTypeId: type?.referenceTypeId ?? 0,
      zlpSku: biller.zlpServiceSku,
    }),
  )
  const { data, isError } = useQuery({
    queryKey: ['balance', reference, submittedAt],
    // The request takes at least 400 ms, so that a double tap doesn't press the button that appears next.
    queryFn: async () => (await Promise.all([send(request), delay(400)]))[0],
    enabled: submittedAt !== undefined && type?.canCheckBalance === true,
  })
  // With an error, the backend may send an amount of 0, although the bill isn't paid.
  if (data?.billAmount || (data?.billAmount === 0 && !data.code)) return { state: 'success', amount: data.billAmount }
  if (data || isError) return { state: 'error', code: data?.code ?? '', message: data?.message ?? '' }
  return { state: 'loading' }
}
