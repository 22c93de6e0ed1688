import { useId } from 'react'
import { DsCheckbox } from '../../../design-system/selection/ds-checkbox'
import type { WidgetProps } from '../../engine/widget-props'
import { textLine } from '../parts/text-line'
import { useToggleField } from '../parts/use-toggle-field'
import { sduiColor } from '../tokens/sdui-color'
import { marginStyle } from '../tokens/spacing-style'
import type { CheckboxComponent } from './checkbox-component'
import styles from './checkbox-widget.module.css'

export function CheckboxWidget({ id, attributes, events }: WidgetProps<CheckboxComponent>) {
  const { is_checked, is_enabled, horizontal_margin } = attributes
  const labelId = useId()
  const { visible, isOn, setOn } = useToggleField(id, attributes, events, is_checked)
  if (!visible) return null

  const fill = sduiColor(is_enabled ? attributes.enabled_color : attributes.disabled_color)
  return (
    <label className={styles.row} style={marginStyle({ horizontal_margin })}>
      <DsCheckbox
        labelledBy={labelId}
        checked={isOn}
        disabled={!is_enabled}
        fillColor={isOn ? fill : undefined}
        borderColor={fill}
        checkColor={sduiColor(is_enabled ? attributes.enabled_check_color : attributes.disabled_check_color)}
        onChange={setOn}
      />
      <span id={labelId} aria-hidden="true" style={{ display: 'contents' }}>
        {text(attributes)}
      </span>
    </label>
  )
}

const text = textLine('text', { style: 'caption4' })
