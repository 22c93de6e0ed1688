import { useQuery, useQueryClient } from '@tanstack/react-query'
import { useEffect, useEffectEvent, useMemo, useState } from 'react'
import { closeKeyboard } from '../../../design-system/fields/close-keyboard'
import { shortAmount } from '../../../design-system/money/amount-formatter'
import { parseAmount } from '../../../design-system/money/parse-amount'
import { send } from '../../../host-bridge/backend-request'
import { useCountry } from '../../../screen-kit/navigation/use-page'
import { useMarket } from '../market'
import type { LoanInstallment, LoanSimulation } from '../records'
import { installmentsFor } from '../requests'
import { LoanAmounts } from './loan-amounts'

export type LoanCalculator = ReturnType<typeof useLoanCalculator>

/** Manages the input of the loan calculator. The installments load when the user pauses typing or releases the slider. */
export function useLoanCalculator({ slider, container }: LoanSimulation) {
  const market = useMarket()
  const { currency } = useCountry()
  const queryClient = useQueryClient()
  const amounts = useMemo(() => new LoanAmounts(slider), [slider])
  const toInput = (amount: number) => ({ amount, text: shortAmount(amount, currency), isTyped: false })
  const [input, setInput] = useState(() => toInput(amounts.max))
  /** The last submitted amount. Submitting it again after a failure only changes `requestId`, so that the query runs again. */
  const [submitted, setSubmitted] = useState({ amount: amounts.max, requestId: 0 })
  /** The number of installments that the user has selected. It stays selected if it's also available for another amount. */
  const [selectedNumber, setSelectedNumber] = useState<number>()

  const initialOffer = { container, offeredAmount: amounts.max }
  const requestId = market.recalculatesInstallments ? submitted.requestId : 0
  const simulation = useQuery({
    queryKey: ['installments', requestId],
    queryFn: async () => ({
      container: await send(installmentsFor(market, submitted.amount)),
      offeredAmount: submitted.amount,
    }),
    initialData: requestId === 0 ? initialOffer : undefined,
    enabled: market.recalculatesInstallments,
  })
  const offer = market.recalculatesInstallments ? simulation : { data: initialOffer, isPending: false }
  const installments = offer.data?.container.installments ?? []
  const installment =
    installments.find(({ number }) => number === selectedNumber) ?? installments.find(isSelected) ?? installments[0]

  const amountError = amounts.validate(input.amount)
  const isSubmitted = input.amount === submitted.amount

  const loadInstallments = (amount: number) => {
    if (amount !== submitted.amount || (!installment && !offer.isPending))
      setSubmitted({ amount, requestId: submitted.requestId + 1 })
  }
  const submitAmount = (amount: number) => {
    setInput(toInput(amount))
    loadInstallments(amount)
  }
  const loadAfterPause = useEffectEvent(() => loadInstallments(input.amount)) // the user may continue typing
  useEffect(() => {
    if (!input.isTyped || amountError) return
    const timer = setTimeout(loadAfterPause, 700)
    return () => clearTimeout(timer)
  }, [input, amountError])

  return {
    amounts,
    input,
    amountError,
    changeText(text: string) {
      const shownText = text === '' && market.showsZeroIfEmpty ? shortAmount(0, currency) : text
      setInput({ amount: parseAmount(text, currency), text: shownText, isTyped: true })
    },
    submit() {
      if (amountError) return
      submitAmount(input.amount)
      closeKeyboard() // it covers the installments
    },
    moveSlider: (position: number) => setInput(toInput(amounts.amountAt(position))),
    releaseSlider: (position: number) => submitAmount(amounts.amountAt(position)),
    undo: () => setInput(input),

    container: offer.data?.container,
    installment,
    /** True if the user has changed the amount or selected a number of installments. */
    hasChanged: submitted.requestId > 0 || selectedNumber !== undefined,
    selectInstallment: ({ number }: LoanInstallment) => setSelectedNumber(number),
    /** True if the loaded cost belongs to the current amount. */
    hasCurrentCost: !amountError && offer.data?.offeredAmount === input.amount,
    /** True while the cost is loading, and while the user is still entering a new amount. */
    isCostLoading: offer.isPending || (market.recalculatesInstallments && !amountError && !isSubmitted),
    isFetching: offer.isPending,
    retry() {
      setInput(toInput(submitted.amount))
      return queryClient.resetQueries({ queryKey: ['installments', requestId] })
    },

    /** The loan for the next page, or undefined if the user can't continue yet. */
    loan:
      amountError || !installment || (market.recalculatesInstallments && !isSubmitted)
        ? undefined
        : { amount: input.amount, installment: installment.number },
  }
}

const isSelected = ({ selected }: LoanInstallment) => selected
