import { useCopy } from '../../../copies/use-copy'
import { shortAmount } from '../../../design-system/money/amount-formatter'
import type { NumericId } from '../../../records'
import { InlineErrorMessage } from '../../../screen-kit/inline-error-message'
import { useCountry } from '../../../screen-kit/navigation/use-page'
import type { TopUpPackageModel } from '../checkout/records'
import { ChoiceChips, ChoiceChipsSkeleton } from '../choice-chips'
import { PhoneRechargesDataModuleCopies } from '../phone-recharges-copies'
import { RadioSection } from '../radio-section'
import { isInterfaceKind } from '../records'
import { RowsSkeleton } from '../rows-skeleton'
import type { TopUpPackages } from '../top-up-packages'
import { RechargeOptionRow } from './recharge-option-row'

interface Props {
  readonly packages: TopUpPackages
  readonly selectedId: NumericId | undefined
  readonly onSelect: (topUpPackage: TopUpPackageModel) => void
}

/** The top-up packages of the selected product. */
export function RechargePackages({ packages: { product, data, isFetching, refetch }, selectedId, onSelect }: Props) {
  const copy = useCopy(PhoneRechargesDataModuleCopies)
  const { currency } = useCountry()
  if (!product) return null

  const hasPlainAmounts = isInterfaceKind(product.interface, 'rechargeFixedAmount')
  if (isFetching) return hasPlainAmounts ? <ChoiceChipsSkeleton /> : <RowsSkeleton count={6} />
  if (!data) return <InlineErrorMessage retry={refetch} />

  if (hasPlainAmounts) {
    return (
      <ChoiceChips
        title={copy.selectAmount}
        options={data}
        getLabel={({ amount }) => shortAmount(amount, currency)}
        isSelected={({ id }) => id === selectedId}
        onSelect={onSelect}
      />
    )
  }
  return (
    <RadioSection title={copy.selectRechargeOption}>
      {data.map(topUpPackage => (
        <RechargeOptionRow
          key={topUpPackage.id}
          topUpPackage={topUpPackage}
          price={shortAmount(topUpPackage.amount, currency)}
          checked={topUpPackage.id === selectedId}
          onSelect={() => onSelect(topUpPackage)}
        />
      ))}
    </RadioSection>
  )
}
