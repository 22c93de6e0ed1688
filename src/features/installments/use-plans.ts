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
  const { data, isFetching, isError } = useQuery({
    ...backendQuery(simulation(purchases, other ?? 0)),
    enabled: other !== undefined,
    placeholderData: keepPreviousData,
  })

  const plans = data ? [...offered, data] : offered
  const planOf = (number: number | undefined) => plans.find(plan => plan.number === number)
  const chosen = planOf(wanted) ?? planOf(before) ?? offered.find(({ selected }) => selected)
  const waitsForOther = other !== undefined && wanted === other

  return {
    plans,
    chosen,
    choose(number: number) {
      want({ wanted: number, before: chosen?.number })
      if (!offered.some(plan => plan.number === number)) askFor(number)
    },
    isSimulating: waitsForOther && isFetching,
    hasFailed: waitsForOther && isError,
  }
}
