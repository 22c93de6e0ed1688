import { DsIcon } from '../../design-system/icons/ds-icon'
import { ListItemText } from '../../design-system/list-item/list-item'
import { SelectableListItem } from '../../design-system/list-item/selectable-list-item'
import type { InstallmentOption } from './records'

interface Props {
  readonly plan: InstallmentOption
  readonly isBulk: boolean
  readonly selected: boolean
  readonly onSelect: () => void
}

/** A selectable installment plan, with the number of installments and their cost. */
export function PlanRow({ plan, isBulk, selected, onSelect }: Props) {
  const radioProps = { name: 'installments', checked: selected, onSelect }
  if (isBulk) {
    return (
      <SelectableListItem {...radioProps} background="transparent">
        <ListItemText font="var(--text14Bold)">{`${plan.number} ${plan.title}`}</ListItemText>
        <ListItemText kind="lineTwo">{plan.description}</ListItemText>
      </SelectableListItem>
    )
  }

  const header = plan.detail?.header
  return (
    header && (
      <SelectableListItem
        {...radioProps}
        leading={
          <DsIcon name="checkCircle" size={20} color={selected ? 'var(--fixedBrand)' : 'var(--coreGraysContentD)'} />
        }
        leadingSize={20}
      >
        <ListItemText
          font={selected ? 'var(--text16Bold)' : 'var(--text16Regular)'}
          color={selected ? 'var(--brandText)' : undefined}
        >
          {`${header.number} ${header.description} ${header.amount}`}
        </ListItemText>
      </SelectableListItem>
    )
  )
}
