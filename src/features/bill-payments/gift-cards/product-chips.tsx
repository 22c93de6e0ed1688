import { ChoiceChips } from '../choice-chips'
import type { AdditionalServiceModel } from '../records'

interface Props {
  readonly title: string
  readonly products: readonly AdditionalServiceModel[]
  readonly chosen: AdditionalServiceModel | undefined
  readonly onChoose: (product: AdditionalServiceModel) => void
}

export const ProductChips = ({ title, products, chosen, onChoose }: Props) => (
  <ChoiceChips
    title={title}
    choices={products}
    labelOf={({ name }) => name}
    isChosen={({ id }) => id === chosen?.id}
    onChoose={onChoose}
  />
)
