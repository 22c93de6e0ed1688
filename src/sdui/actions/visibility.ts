import { array, boolean, nested, record, string } from '../../records'
import type { ComponentEvent } from '../events/component-event'

/** The ids of the components to show and to hide. */
export class VisibilityRules extends record('VisibilityRules', {
  show: array(string).default([]),
  hide: array(string).default([]),
}) {}

export class VisibilityData extends record('VisibilityData', { params: nested(VisibilityRules) }) {}

export class VisibilityAction extends record('VisibilityAction', {
  data: nested(VisibilityData),
  close_flow: boolean.optional(),
}) {
  /** No-op, because `SduiFormState.change` has already updated which components are visible. */
  runInForm() {}
}

/** Returns the ids of the components to show or hide when the user selects another option. */
export function getToggledIds(
  previous: ComponentEvent | undefined,
  selected: ComponentEvent | undefined,
): readonly string[] {
  const [hidden, shown] =
    previous === selected ? [[], []] : [getRules(previous)?.hide ?? [], getRules(selected)?.show ?? []]
  return [...hidden.filter(id => !shown.includes(id)), ...shown.filter(id => !hidden.includes(id))]
}

const getRules = (event: ComponentEvent | undefined) =>
  event?.action instanceof VisibilityAction ? event.action.data.params : undefined
