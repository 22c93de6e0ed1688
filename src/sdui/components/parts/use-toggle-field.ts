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
  const validate = (isOn: unknown) => attributes.is_valid !== false || isOn === true
  const [{ visible, value }, form] = useFormField(id, attributes, initiallyOn, {
    valid: validate(initiallyOn),
    text: textOf(initiallyOn),
    validate,
    getEvents: () => [findEvent(events)],
  })

  const setOn = (isOn: boolean) => {
    const event = findEvent(events)
    const toggledIds = isOn ? getToggledIds(undefined, event) : getToggledIds(event, undefined)
    form.change(id, { value: isOn, text: textOf(isOn), toggledIds, event })
  }
  return { visible, isOn: value === true, setOn }
}
