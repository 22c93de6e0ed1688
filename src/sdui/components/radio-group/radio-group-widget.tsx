import { findEvent } from '../../engine/component-event'
import { useFormField, validateChoice } from '../../engine/use-form-field'
import type { WidgetProps } from '../../engine/widget-props'
import { marginStyle } from '../tokens/spacing-style'
import type { RadioGroupComponent } from './radio-group-component'
import { RadioOptionList } from './radio-option-list'

export function RadioGroupWidget({ id, attributes, events }: WidgetProps<RadioGroupComponent>) {
  const { options, horizontal_margin } = attributes
  const checked = options.find(({ checked }) => checked)
  const [field, form] = useFormField(id, attributes, checked?.value ?? '', {
    validate: validateChoice(options),
    getEvents: choice => [options.find(({ value }) => value === choice)?.events?.[0], findEvent(events)],
    enabled: options.length > 0,
  })
  if (!field.visible) return null

  return (
    <div role="radiogroup" style={marginStyle({ horizontal_margin })}>
      <RadioOptionList
        attributes={attributes}
        value={field.value}
        onSelect={change => form.change(id, { ...change, listEvents: events })}
      />
    </div>
  )
}
