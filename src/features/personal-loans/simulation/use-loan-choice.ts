import { useQuery } from '@tanstack/react-query'
import { useEffect, useEffectEvent, useMemo, useRef, useState } from 'react'
import { shortAmount } from '../../../design-system/money/amount-formatter'
import { parseAmount } from '../../../design-system/money/parse-amount'
import { send } from '../../../host-bridge/backend-request'
import { useCountry } from '../../../screen-kit/navigation/use-page'
import { useEdition } from '../edition'
import type { LoanInstallment, LoanSimulation } from '../records'
import { simulationFor } from '../requests'
import { LoanAmounts } from './loan-amounts'

export type LoanChoice = ReturnType<typeof useLoanChoice>

/**
 * How much the user borrows, and in how many installments. The shown amount moves with every key and with the slider. It is taken
 * when the keys rest or the slider is let go. One goes on with what is shown: at once where the price has nothing to say to that.
 */
export function useLoanChoice({ slider, container }: LoanSimulation) {
  const edition = useEdition()
  const { currency } = useCountry()
  const amounts = useMemo(() => new LoanAmounts(slider), [slider])
  const written = (amount: number) => ({ amount, text: shortAmount(amount, currency), isTyped: false })
  const [shown, setShown] = useState(() => written(amounts.max))
  /** The same amount takes another turn when its price couldn't be had. */
  const [taken, setTaken] = useState({ amount: amounts.max, turn: 0 })
  const [picked, setPicked] = useState<{ readonly number: number; readonly question: number }>()
  const field = useRef<HTMLInputElement>(null)

  const first = { container, pricedAmount: amounts.max }
  const question = edition.simulatesEachAmount ? taken.turn : 0
  const priced = useQuery({
    queryKey: ['installments', question],
    queryFn: async () => ({ container: await send(simulationFor(edition, taken.amount)), pricedAmount: taken.amount }),
    initialData: question === 0 ? first : undefined,
    enabled: edition.simulatesEachAmount,
  })
  const offer = edition.simulatesEachAmount ? priced : { data: first, isPending: false }
  const installments = offer.data?.container.installments ?? []
  const installment =
    installments.find(({ number }) => picked?.question === question && number === picked.number) ??
    installments.find(isSelected) ??
    installments[0]

  const fault = amounts.validate(shown.amount)
  const isTaken = shown.amount === taken.amount

  const take = (amount: number) => {
    setShown(written(amount))
    if (amount !== taken.amount || (!installment && !offer.isPending)) setTaken({ amount, turn: taken.turn + 1 })
    field.current?.blur() // the keyboard gives way to what the amount costs
  }
  const takeShown = useEffectEvent(() => take(shown.amount))
  useEffect(() => {
    if (!shown.isTyped || fault) return
    const rest = setTimeout(takeShown, 700)
    return () => clearTimeout(rest)
  }, [shown, fault])

  return {
    amounts,
    shown,
    fault,
    field,
    type(text: string) {
      const kept = text === '' && edition.clearsToZero ? shortAmount(0, currency) : text
      setShown({ amount: parseAmount(text, currency), text: kept, isTyped: true })
    },
    submit() {
      if (!fault) take(shown.amount)
    },
    slide: (place: number) => setShown(written(amounts.amountAt(place))),
    letGo: (place: number) => take(amounts.amountAt(place)),
    undo: () => setShown(shown),

    container: offer.data?.container,
    installment,
    pick: ({ number }: LoanInstallment) => setPicked({ number, question }),
    /** The price on the screen is that of the shown amount. */
    isPriced: !fault && offer.data?.pricedAmount === shown.amount,
    /** The backend is asked for the price, or will be as soon as the amount is taken. */
    awaitsPrice: offer.isPending || (edition.simulatesEachAmount && !fault && !isTaken),
    isAsking: offer.isPending,
    retry: () => take(taken.amount),

    /** What one goes on with. */
    loan:
      fault || !installment || (edition.simulatesEachAmount && !isTaken)
        ? undefined
        : { amount: shown.amount, installment: installment.number },
  }
}

const isSelected = ({ selected }: LoanInstallment) => selected
