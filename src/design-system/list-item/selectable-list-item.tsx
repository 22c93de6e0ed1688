import { DsRadio } from '../selection/ds-radio'
import { ListItem, type ListItemProps } from './list-item'
import styles from './selectable-list-item.module.css'

interface SelectableListItemProps extends Omit<ListItemProps, 'trailing' | 'chevron' | 'onPress'> {
  /** Shared by the rows of a group. */
  name: string
  checked: boolean
  onSelect: () => void
}

/** One choice of several: the whole row presses its radio. */
export const SelectableListItem = ({ name, checked, onSelect, ...row }: SelectableListItemProps) => (
  // biome-ignore lint/a11y/noLabelWithoutControl: the radio stands in the row.
  <label className={styles.row}>
    <ListItem {...row} trailing={<DsRadio name={name} checked={checked} onSelect={onSelect} />} />
  </label>
)
