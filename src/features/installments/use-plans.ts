import { keepPreviousData, skipToken, useQuery } from '@tanstack/react-query'
import { useState } from 'react'
import { send } from '../../host-bridge/backend-request'
import { uuid } from '../../screen-kit/uuid'
import type { InstallmentOption, PurchaseToDiffer } from './records'
import { simulation } from './requests'

/**
 * Returns the installment plans from which the user selects. For a number of installments that isn't offered, the backend simulates a plan.
 * Each selection requests a new simulation, because the cost may have changed.
 */
export function usePlans(purchases: readonly PurchaseToDiffer[], offered: readonly InstallmentOption[]) {
  const [simulationInput, setSimulationInput] = useState<{ readonly number: number; readonly requestId: string }>()
  /**
   * Numbers of installments. If the plan for `selectedNumber` has to load first, the plan for `previousNumber` stays selected until then.
   */
  const [{ selectedNumber, previousNumber }, setSelection] = useState<{
    readonly selectedNumber?: number
    readonly previousNumber?: number
  }>({})
  const { data, isPlaceholderData, isFetching, isError } = useQuery({
    queryKey: ['simulation', simulationInput?.requestId],
    queryFn: simulationInput ? () => send(simulation(purchases, simulationInput.number)) : skipToken,
    placeholderData: keepPreviousData,
  })

  const plans = data ? [...offered, data] : offered
  const planOf = (number: number | undefined) => plans.find(plan => plan.number === number)
  const isSimulationSelected = simulationInput !== undefined && selectedNumber === simulationInput.number
  const simulated = isSimulationSelected && !isPlaceholderData ? data : undefined
  const selected =
    simulated ?? planOf(selectedNumber) ?? planOf(previousNumber) ?? offered.find(({ selected }) => selected)

  return {
    plans,
    selected,
    select(number: number) {
      setSelection({ selectedNumber: number, previousNumber: selected?.number })
      if (!offered.some(plan => plan.number === number)) setSimulationInput({ number, requestId: uuid() })
    },
    isSimulating: isSimulationSelected && isFetching && !simulated,
    hasFailed: isSimulationSelected && isError && !data,
  }
}
