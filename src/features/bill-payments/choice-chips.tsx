import { Chip } from '../../design-system/chip/chip'
import { SkeletonBoxList } from '../../design-system/skeleton/skeleton'
import styles from './choice-chips.module.css'

interface Props<Option> {
  readonly title: string
  readonly options: readonly Option[]
  readonly getLabel: (option: Option) => string
  readonly isSelected: (option: Option) => boolean
  readonly onSelect: (option: Option) => void
  readonly disabled?: boolean
}

/** A group of chips with a heading. The user selects one chip. */
export const ChoiceChips = <Option,>({ title, options, getLabel, isSelected, onSelect, disabled }: Props<Option>) => (
  <section className={styles.section}>
    <h2>{title}</h2>
    <div className={styles.chips}>
      {options.map((option, index) => (
        <Chip
          // biome-ignore lint/suspicious/noArrayIndexKey: the options of a biller never change their order
          key={index}
          variant="option"
          selected={isSelected(option)}
          disabled={disabled}
          onPress={() => onSelect(option)}
        >
          {getLabel(option)}
        </Chip>
      ))}
    </div>
  </section>
)

export const ChoiceChipsSkeleton = () => (
  <SkeletonBoxList className={styles.skeleton} count={6} spacing={16} height={48} radius={30} />
)
