import { useId } from 'react'
import { DsRadio } from '../selection/ds-radio'
import { ListItem, type ListItemProps } from './list-item'
import styles from './selectable-list-item.module.css'

interface SelectableListItemProps extends Omit<ListItemProps, 'trailing' | 'chevron' | 'labelId' | 'onPress'> {
  /** All rows of a radio group have the same name. */
  name: string
  checked: boolean
  onSelect: () => void
}

/** A row with a radio button. A tap anywhere on the row selects it. */
export function SelectableListItem({ name, checked, onSelect, ...row }: SelectableListItemProps) {
  const labelId = useId()
  const radio = <DsRadio name={name} labelledBy={labelId} checked={checked} onSelect={onSelect} />
  return (
    // biome-ignore lint/a11y/noLabelWithoutControl: the row contains the radio button
    <label className={styles.row}>
      <ListItem {...row} labelId={labelId} trailing={radio} />
    </label>
  )
}
