import { toggledBy } from '../actions/visibility'
import { type ComponentEvent, eventOf } from '../events/component-event'
import { type FieldAttributes, useFormField } from './use-form-field'

/** The field of something that is on or off. One that isn't valid at first is what the user has to turn on. */
export function useToggleField(
  id: string,
  attributes: FieldAttributes,
  events: readonly ComponentEvent[],
  isOnAtFirst: boolean,
  textOf = (_isOn: boolean) => '',
) {
  const stateOf = (isOn: boolean) => ({ valid: attributes.is_valid !== false || isOn, text: textOf(isOn) })
  const [{ visible, value }, form] = useFormField(id, attributes, isOnAtFirst, {
    ...stateOf(isOnAtFirst),
    validate: isOn => stateOf(isOn === true).valid,
    eventsOf: () => [eventOf(events)],
  })

  const turn = (isOn: boolean) => {
    const event = eventOf(events)
    const toggled = isOn ? toggledBy(undefined, event) : toggledBy(event, undefined)
    return form.change(id, { value: isOn, ...stateOf(isOn), toggled, event })
  }
  return { visible, isOn: value === true, turn }
}
