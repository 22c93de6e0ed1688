import { DsButton } from '../../../design-system/button/ds-button'
import type { PickerItem } from './picker-cell-component'
import styles from './picker-option-list.module.css'

interface Props {
  readonly items: readonly PickerItem[]
  readonly chosen: PickerItem | undefined
  readonly onChoose: (item: PickerItem) => void
}

export const PickerOptionList = ({ items, chosen, onChoose }: Props) => (
  <ul className={styles.list}>
    {items.map((item, place) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: items keep their places, and their values may repeat.
      <li key={place} aria-current={item === chosen || undefined}>
        <DsButton
          variant="label"
          size="medium"
          textColor={item === chosen ? 'var(--fixedBrand)' : 'var(--coreGraysContentB)'}
          onPress={() => onChoose(item)}
        >
          {item.text}
        </DsButton>
      </li>
    ))}
  </ul>
)
