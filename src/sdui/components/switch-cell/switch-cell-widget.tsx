import { useId } from 'react'
import { ListItem } from '../../../design-system/list-item/list-item'
import { DsSwitch } from '../../../design-system/selection/ds-switch'
import type { WidgetProps } from '../../engine/widget-props'
import { textLine } from '../parts/text-line'
import { useToggleField } from '../parts/use-toggle-field'
import type { SwitchCellComponent } from './switch-cell-component'

/** A list row with a switch. The text below the title depends on whether the switch is on. */
export function SwitchCellWidget({ id, attributes, events }: WidgetProps<SwitchCellComponent>) {
  const { toggled, options, header_text, bottom_text, has_divider } = attributes
  const textOf = (isOn: boolean) => options?.[`${isOn}`] ?? ''
  const labelId = useId()
  const { visible, isOn, setOn } = useToggleField(id, attributes, events, toggled, textOf)
  if (!visible) return null

  return (
    <ListItem
      divider={has_divider}
      labelId={labelId}
      trailing={<DsSwitch checked={isOn} label={header_text || textOf(isOn)} labelledBy={labelId} onChange={setOn} />}
    >
      {header(attributes, { maxLines: bottom_text ? 1 : 2 })}
      {bottom_text && bottom(attributes, { text: textOf(isOn) })}
    </ListItem>
  )
}

const header = textLine('header_text', { style: 'caption2' })
const bottom = textLine('bottom_text', { style: 'caption4', color: 'grayContentB' })
