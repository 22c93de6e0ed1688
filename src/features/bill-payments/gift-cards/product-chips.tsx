import { ChoiceChips } from '../choice-chips'
import type { AdditionalServiceModel } from '../records'

interface Props {
  readonly title: string
  readonly products: readonly AdditionalServiceModel[]
  readonly selected: AdditionalServiceModel | undefined
  readonly onSelect: (product: AdditionalServiceModel) => void
}

export const ProductChips = ({ title, products, selected, onSelect }: Props) => (
  <ChoiceChips
    title={title}
    options={products}
    getLabel={({ name }) => name}
    isSelected={({ id }) => id === selected?.id}
    onSelect={onSelect}
  />
)
