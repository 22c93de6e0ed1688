import { useCopy } from '../../../copies/use-copy'
import { shortAmount } from '../../../design-system/money/amount-formatter'
import type { NumericId } from '../../../records'
import { InlineErrorMessage } from '../../../screen-kit/inline-error-message'
import { useCountry } from '../../../screen-kit/navigation/use-page'
import type { TopUpPackageModel } from '../checkout/records'
import { ChoiceChips, ChoiceChipsSkeleton } from '../choice-chips'
import { PhoneRechargesDataModuleCopies } from '../phone-recharges-copies'
import { RadioSection } from '../radio-section'
import { isOfKind } from '../records'
import { RowsSkeleton } from '../rows-skeleton'
import type { TopUpPackages } from '../top-up-packages'
import { RechargeOptionRow } from './recharge-option-row'

interface Props {
  readonly packages: TopUpPackages
  readonly selectedId: NumericId | undefined
  readonly onSelect: (each: TopUpPackageModel) => void
}

/** What the chosen option of an operator offers: plain amounts, or packages that say what is in them. */
export function RechargePackages({
  packages: { option, data, isFetching, choose },
  selectedId: chosen,
  onSelect: onChoose,
}: Props) {
  const copy = useCopy(PhoneRechargesDataModuleCopies)
  const { currency } = useCountry()
  if (!option) return null

  const areAmounts = isOfKind(option.interface, 'rechargeFixedAmount')
  if (isFetching) return areAmounts ? <ChoiceChipsSkeleton /> : <RowsSkeleton count={6} />
  if (!data) return <InlineErrorMessage retry={() => choose(option)} />

  if (areAmounts) {
    return (
      <ChoiceChips
        title={copy.selectAmount}
        options={data}
        getLabel={({ amount }) => shortAmount(amount, currency)}
        isSelected={({ id }) => id === chosen}
        onSelect={onChoose}
      />
    )
  }
  return (
    <RadioSection title={copy.selectRechargeOption}>
      {data.map(each => (
        <RechargeOptionRow
          key={each.id}
          topUpPackage={each}
          price={shortAmount(each.amount, currency)}
          checked={each.id === chosen}
          onSelect={() => onChoose(each)}
        />
      ))}
    </RadioSection>
  )
}
