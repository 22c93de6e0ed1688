import { DsCheckbox } from '../../../design-system/selection/ds-checkbox'
import { toggledBy } from '../../actions/visibility'
import { useFormField } from '../../forms/use-form-field'
import { textLine } from '../../text-line'
import { margins } from '../../tokens/insets'
import { sduiColor } from '../../tokens/sdui-color'
import type { WidgetProps } from '../../widget-props'
import type { CheckboxComponent } from './checkbox-component'
import styles from './checkbox-widget.module.css'

export function CheckboxWidget({ id, attributes, events }: WidgetProps<CheckboxComponent>) {
  const { is_valid, is_checked, is_enabled, horizontal_margin } = attributes
  // One that isn't valid at first is what the user has to agree to.
  const [field, form] = useFormField(id, attributes, is_checked, { valid: is_valid || is_checked })
  if (!field.visible) return null

  const event = events.find(({ type }) => type === 'click')
  const change = (checked: boolean) =>
    form.change(id, {
      value: checked,
      valid: is_valid || checked,
      toggled: checked ? toggledBy(undefined, event) : toggledBy(event, undefined),
      event,
    })

  const checked = field.value === true
  const fill = sduiColor(is_enabled ? attributes.enabled_color : attributes.disabled_color)
  return (
    <label className={styles.row} style={margins({ horizontal_margin })}>
      <DsCheckbox
        checked={checked}
        disabled={!is_enabled}
        fillColor={checked ? fill : undefined}
        borderColor={fill}
        checkColor={sduiColor(is_enabled ? attributes.enabled_check_color : attributes.disabled_check_color)}
        onChange={change}
      />
      {text(attributes)}
    </label>
  )
}

const text = textLine('text', { style: 'caption4' })
