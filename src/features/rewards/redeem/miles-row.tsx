import { useEffect, useState } from 'react'
import { SkeletonBox } from '../../../design-system/skeleton/skeleton'
import { ValueRow } from '../../../design-system/value-row/value-row'
import { useBackendQuery } from '../../../screen-kit/use-backend-query'
import type { LoyaltyProgram } from './destinations'
import { convertMiles } from './requests'

interface Props {
  readonly label: string
  readonly program: LoyaltyProgram
  readonly amount: number
  readonly balance: number
}

/** Shows how many miles an amount is worth. */
export function MilesRow({ label, program, amount, balance }: Props) {
  const canConvert = amount >= 1 && amount <= balance
  const [debouncedAmount, setDebouncedAmount] = useState(amount)
  useEffect(() => {
    const timer = setTimeout(() => setDebouncedAmount(amount), 500)
    return () => clearTimeout(timer)
  }, [amount])
  const conversion = useBackendQuery(convertMiles(program, amount), {
    enabled: canConvert && debouncedAmount === amount,
  })

  return (
    <ValueRow label={label}>
      {!canConvert ? 0 : conversion.data ? Math.trunc(conversion.data.miles) : !conversion.isError && <Converting />}
    </ValueRow>
  )
}

const Converting = () => <SkeletonBox width={60} height={16} radius={16} />
