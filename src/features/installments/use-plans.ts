import { keepPreviousData, useQuery } from '@tanstack/react-query'
import { useState } from 'react'
import { backendQuery } from '../../screen-kit/use-backend'
import type { InstallmentOption, PurchaseToDiffer } from './records'
import { simulation } from './requests'

/** The numbers of installments to choose from: those that are offered, and the last one that was asked for besides. */
export function usePlans(purchases: readonly PurchaseToDiffer[], offered: readonly InstallmentOption[]) {
  const [other, askFor] = useState<number>()
  /** Until the plan of a number is there, the one before stands. */
  const [{ wanted, before }, want] = useState<{ readonly wanted?: number; readonly before?: number }>({})
  const { data, isPlaceholderData, isFetching, isError } = useQuery({
    ...backendQuery(simulation(purchases, other ?? 0)),
    enabled: other !== undefined,
    placeholderData: keepPreviousData,
  })

  const plans = data ? [...offered, data] : offered
  const planOf = (number: number | undefined) => plans.find(plan => plan.number === number)
  const wantsOther = other !== undefined && wanted === other
  const simulated = wantsOther && !isPlaceholderData ? data : undefined
  const chosen = simulated ?? planOf(wanted) ?? planOf(before) ?? offered.find(({ selected }) => selected)

  return {
    plans,
    chosen,
    choose(number: number) {
      want({ wanted: number, before: chosen?.number })
      if (!offered.some(plan => plan.number === number)) askFor(number)
    },
    isSimulating: wantsOther && isFetching,
    hasFailed: wantsOther && isError,
  }
}
