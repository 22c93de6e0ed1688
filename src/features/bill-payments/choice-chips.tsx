import { Chip } from '../../design-system/chip/chip'
import { SkeletonBoxList } from '../../design-system/skeleton/skeleton'
import styles from './choice-chips.module.css'

interface Props<Choice> {
  readonly title: string
  readonly options: readonly Choice[]
  readonly getLabel: (choice: Choice) => string
  readonly isSelected: (choice: Choice) => boolean
  readonly onSelect: (choice: Choice) => void
  readonly disabled?: boolean
}

/** Amounts or products, of which one is chosen. */
export const ChoiceChips = <Choice,>({
  title,
  options: choices,
  getLabel: labelOf,
  isSelected: isChosen,
  onSelect: onChoose,
  disabled,
}: Props<Choice>) => (
  <section className={styles.section}>
    <h2>{title}</h2>
    <div className={styles.chips}>
      {choices.map((choice, index) => (
        <Chip
          // biome-ignore lint/suspicious/noArrayIndexKey: what a biller offers stays in its order
          key={index}
          variant="option"
          selected={isChosen(choice)}
          disabled={disabled}
          onPress={() => onChoose(choice)}
        >
          {labelOf(choice)}
        </Chip>
      ))}
    </div>
  </section>
)

export const ChoiceChipsSkeleton = () => (
  <SkeletonBoxList className={styles.skeleton} count={6} spacing={16} height={48} radius={30} />
)
