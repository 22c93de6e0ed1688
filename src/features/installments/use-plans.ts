import { keepPreviousData, skipToken, useQuery } from '@tanstack/react-query'
import { useState } from 'react'
import { send } from '../../host-bridge/backend-request'
import { uuid } from '../../screen-kit/uuid'
import type { InstallmentOption, PurchaseToDiffer } from './records'
import { customPlan } from './requests'

/** Manages the list of installment plans and the selected plan. */
export function usePlans(purchases: readonly PurchaseToDiffer[], offered: readonly InstallmentOption[]) {
  const [customInput, setCustomInput] = useState<{ readonly number: number; readonly requestId: string }>()
  /** The number of installments that the user has selected. Until its plan has loaded, the previous plan is shown as selected. */
  const [{ selectedInstallments, previousInstallments }, setSelection] = useState<{
    readonly selectedInstallments?: number
    readonly previousInstallments?: number
  }>({})
  const { data, isPlaceholderData, isFetching, isError } = useQuery({
    queryKey: ['simulation', customInput?.requestId],
    queryFn: customInput ? () => send(customPlan(purchases, customInput.number)) : skipToken,
    placeholderData: keepPreviousData,
  })

  const plans = data ? [...offered, data] : offered
  const planOf = (number: number | undefined) => plans.find(plan => plan.number === number)
  const isCustomSelected = customInput !== undefined && selectedInstallments === customInput.number
  const loadedCustomPlan = isCustomSelected && !isPlaceholderData ? data : undefined
  const selected =
    loadedCustomPlan ??
    planOf(selectedInstallments) ??
    planOf(previousInstallments) ??
    offered.find(({ selected }) => selected)

  return {
    plans,
    selected,
    select(number: number) {
      setSelection({ selectedInstallments: number, previousInstallments: selected?.number })
      if (!offered.some(plan => plan.number === number)) setCustomInput({ number, requestId: uuid() }) // recalculates the cost
    },
    isCalculating: isCustomSelected && isFetching && !loadedCustomPlan,
    hasFailed: isCustomSelected && isError && !data,
  }
}
