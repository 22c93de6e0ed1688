import { ListItem } from '../../../design-system/list-item/list-item'
import { DsSwitch } from '../../../design-system/selection/ds-switch'
import { toggledBy } from '../../actions/visibility'
import { useFormField } from '../../forms/use-form-field'
import { textLine } from '../../text-line'
import type { WidgetProps } from '../../widget-props'
import type { SwitchCellComponent } from './switch-cell-component'

/** A row with a switch, and below its title what the switch stands for now. */
export function SwitchCellWidget({ id, attributes, events }: WidgetProps<SwitchCellComponent>) {
  const { toggled, is_valid, options, header_text, bottom_text, has_divider } = attributes
  const textOf = (isOn: boolean) => options?.[`${isOn}`] ?? ''
  const [field, form] = useFormField(id, attributes, toggled, { valid: is_valid || toggled, text: textOf(toggled) })
  if (!field.visible) return null

  const event = events.find(({ type }) => type === 'click')
  const change = (isOn: boolean) =>
    form.change(id, {
      value: isOn,
      valid: is_valid || isOn,
      text: textOf(isOn),
      toggled: isOn ? toggledBy(undefined, event) : toggledBy(event, undefined),
      event,
    })

  const isOn = field.value === true
  return (
    <ListItem
      divider={has_divider}
      trailing={<DsSwitch checked={isOn} label={header_text ?? textOf(isOn)} onChange={change} />}
    >
      {header(attributes, { maxLines: bottom_text ? 1 : 2 })}
      {bottom_text && bottom(attributes, { text: textOf(isOn) })}
    </ListItem>
  )
}

const header = textLine('header_text', { style: 'caption2' })
const bottom = textLine('bottom_text', { style: 'caption4', color: 'grayContentC' })
