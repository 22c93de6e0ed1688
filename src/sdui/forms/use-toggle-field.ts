import { toggledBy } from '../actions/visibility'
import { type ComponentEvent, eventOf } from '../events/component-event'
import { type FieldAttributes, useFormField } from './use-form-field'

/** The form field of a checkbox or switch. If the attribute `is_valid` is false, the field is invalid until the user turns it on. */
export function useToggleField(
  id: string,
  attributes: FieldAttributes,
  events: readonly ComponentEvent[],
  initiallyOn: boolean,
  textOf = (_isOn: boolean) => '',
) {
  const stateOf = (isOn: boolean) => ({ valid: attributes.is_valid !== false || isOn, text: textOf(isOn) })
  const [{ visible, value }, form] = useFormField(id, attributes, initiallyOn, {
    ...stateOf(initiallyOn),
    validate: isOn => stateOf(isOn === true).valid,
    eventsOf: () => [eventOf(events)],
  })

  const setOn = (isOn: boolean) => {
    const event = eventOf(events)
    const toggled = isOn ? toggledBy(undefined, event) : toggledBy(event, undefined)
    return form.change(id, { value: isOn, ...stateOf(isOn), toggled, event })
  }
  return { visible, isOn: value === true, setOn }
}
