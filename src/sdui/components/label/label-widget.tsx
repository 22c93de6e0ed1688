import { ListItem } from '../../../design-system/list-item/list-item'
import { useFormField } from '../../engine/use-form-field'
import type { WidgetProps } from '../../engine/widget-props'
import { textLine } from '../parts/text-line'
import { itemPadding, spacingStyle } from '../tokens/spacing-style'
import type { LabelComponent, LabelComponentAttributes } from './label-component'
import { LabelFormValue } from './label-form-value'
import styles from './label-widget.module.css'

/** A label with a value. In a form, the value can be calculated, for example a total. */
export function SduiLabelView({ id, attributes }: WidgetProps<LabelComponent>) {
  if (attributes.form_id) return <FormLabel id={id} attributes={attributes} />
  return renderLabel(attributes, attributes.value)
}

function FormLabel({ id, attributes }: WidgetProps<LabelComponent>) {
  const [{ visible, value }] = useFormField(id, attributes, attributes.value, { valid: false })
  return visible && renderLabel(attributes, typeof value === 'string' ? value : '')
}

function renderLabel(attributes: LabelComponentAttributes, value: string) {
  const { orientation, label_type, form_id, has_divider } = attributes
  const text = labelLine(attributes, { html: attributes.text_use_html })
  const valueText = valueLine(attributes, { text: value, html: attributes.value_use_html })

  if (orientation === 'horizontal') {
    return (
      <ListItem background="transparent" divider={has_divider} {...itemPadding('margin', attributes)} value={valueText}>
        {text}
      </ListItem>
    )
  }
  return (
    <div className={styles.column} style={spacingStyle('margin', attributes)}>
      {label_type === 'double' && text}
      {label_type === 'double' || !form_id ? valueText : <LabelFormValue attributes={attributes} value={value} />}
    </div>
  )
}

// Both texts wrap, even if the backend asks for an ellipsis, because users need to read the whole value.
const labelLine = textLine('text', { style: 'caption2', ellipsis: false })
const valueLine = textLine('value', { style: 'caption2', ellipsis: false })
