import { useQuery } from '@tanstack/react-query'
import { useState } from 'react'
import { send } from '../../../host-bridge/backend-request'
import { delay } from '../../../host-bridge/call-host'
import { useEdition } from '../edition'
import { type BillDataRouteArgs, matchReferenceType } from '../records'
import type { BillPaymentsRemoteConfig } from '../remote-config'
import { type BalanceState, computeBillEntry, type EntryState } from './bill-entry'
import { ServiceConsultRequest } from './records'
import { consultService } from './requests'

/** What the user has entered so far. */
interface Draft {
  /** As it was typed or pasted, with the spaces that came along. */
  readonly typedReference: string
  readonly prefix: string
  readonly submitted: EntryState['submitted']
  /** When the biller was asked; each time it is asked anew. */
  readonly submittedAt: number | undefined
  readonly enteredAmount: number | undefined
  readonly alias: string
  readonly reminder: boolean
  readonly isSaved: boolean
}

export type BillDraft = ReturnType<typeof useBillEntry>

/** The state of the data entry, and what follows from it. */
export function useBillEntry(args: BillDataRouteArgs, config: BillPaymentsRemoteConfig) {
  const [draft, setDraft] = useState<Draft>({
    typedReference: args.savedReference,
    prefix: args.prefix,
    submitted: 'no',
    submittedAt: undefined,
    enteredAmount: undefined,
    alias: args.alias,
    reminder: true,
    isSaved: false,
  })
  const change = (part: Partial<Draft>) => setDraft(draft => ({ ...draft, ...part }))
  const reference = draft.typedReference.trim()
  const reply = useConsult(args, reference, draft.submittedAt)

  return {
    ...draft,
    reference,
    ...computeBillEntry({ ...draft, args, config, reference, fetchedBalance: reply }),
    change,
    /** Another reference is another bill: what was known about the last one goes. */
    changeReference: (typedReference: string) =>
      change(
        typedReference.trim() === reference
          ? { typedReference }
          : { typedReference, submitted: 'no', submittedAt: undefined, enteredAmount: undefined, isSaved: false },
      ),
    submit: (submitted: 'byUser' | 'byItself') => change({ submitted, submittedAt: Date.now() }),
  }
}

function useConsult({ biller }: BillDataRouteArgs, reference: string, submittedAt: number | undefined): BalanceState {
  const edition = useEdition()
  const type = matchReferenceType(biller, reference)
  const request = consultService(
    edition,
    new ServiceConsultRequest({
      reference,
      referenceTypeId: type?.referenceTypeId ?? 0,
      zlpSku: biller.zlpServiceSku,
    }),
  )
  const { data, isError } = useQuery({
    queryKey: ['consult', reference, submittedAt],
    // The button changes its meaning with the answer: the second tap of a double tap must come before it.
    queryFn: async () => (await Promise.all([send(request), delay(400)]))[0],
    enabled: submittedAt !== undefined && type?.canCheckBalance === true,
  })
  if (data?.billAmount !== undefined) return { state: 'success', amount: data.billAmount }
  if (data || isError) return { state: 'error', code: data?.code ?? '', message: data?.message ?? '' }
  return { state: 'loading' }
}
