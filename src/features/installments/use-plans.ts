import { keepPreviousData, skipToken, useQuery } from '@tanstack/react-query'
import { useState } from 'react'
import { send } from '../../host-bridge/backend-request'
import { uuid } from '../../screen-kit/uuid'
import type { InstallmentOption, PurchaseToDiffer } from './records'
import { simulation } from './requests'

/**
 * The numbers of installments to choose from: those that are offered, and the last one that was asked for besides. What that one
 * costs is asked anew each time: it may have changed since.
 */
export function usePlans(purchases: readonly PurchaseToDiffer[], offered: readonly InstallmentOption[]) {
  const [other, askFor] = useState<{ readonly number: number; readonly question: string }>()
  /** Until the plan of a number is there, the one before stands. */
  const [{ wanted, before }, want] = useState<{ readonly wanted?: number; readonly before?: number }>({})
  const { data, isPlaceholderData, isFetching, isError } = useQuery({
    queryKey: ['simulation', other?.question],
    queryFn: other ? () => send(simulation(purchases, other.number)) : skipToken,
    placeholderData: keepPreviousData,
  })

  const plans = data ? [...offered, data] : offered
  const planOf = (number: number | undefined) => plans.find(plan => plan.number === number)
  const wantsOther = other !== undefined && wanted === other.number
  const simulated = wantsOther && !isPlaceholderData ? data : undefined
  const chosen = simulated ?? planOf(wanted) ?? planOf(before) ?? offered.find(({ selected }) => selected)

  return {
    plans,
    chosen,
    choose(number: number) {
      want({ wanted: number, before: chosen?.number })
      if (!offered.some(plan => plan.number === number)) askFor({ number, question: uuid() })
    },
    isSimulating: wantsOther && isFetching && !simulated,
    hasFailed: wantsOther && isError && !data,
  }
}
