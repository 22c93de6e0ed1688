import type { FieldAttributes } from '../../engine/component'
import { type ComponentEvent, findEvent } from '../../engine/component-event'
import { getToggledIds } from '../../engine/form-fields'
import { useFormField } from '../../engine/use-form-field'

/** Connects a checkbox or switch to its form. */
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
    getEvents: () => [findEvent(events)],
  })

  const setOn = (isOn: boolean) => {
    const event = findEvent(events)
    const toggledIds = isOn ? getToggledIds(undefined, event) : getToggledIds(event, undefined)
    form.change(id, { value: isOn, ...stateOf(isOn), toggledIds, event })
  }
  return { visible, isOn: value === true, setOn }
}
