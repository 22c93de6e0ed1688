import { array, boolean, nested, record, string } from '../../records'
import type { ComponentEvent } from '../events/component-event'
import type { Visibility } from '../forms/form-fields'
import type { SduiFormState } from '../forms/sdui-form-state'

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
  /** `SduiFormState.change` has already shown or hidden the fields, if the component supports it. */
  runInForm(form: SduiFormState, changedId = '') {
    if (form.ownField(changedId)?.choice?.previousVisibility) return
    const { show, hide } = this.data.params
    form.sdui.logMistake(`Only options, checkboxes and switches can show or hide fields: ${[...show, ...hide]}`)
  }
}

/**
 * Returns which fields to show and to hide when the user selects another option: the `hide` list belongs to the previous option, and the
 * `show` list to the selected one.
 */
export function getVisibility(previous: ComponentEvent | undefined, selected: ComponentEvent | undefined): Visibility {
  if (previous === selected) return {}
  const [hide, show] = [getRules(previous)?.hide ?? [], getRules(selected)?.show ?? []]
  return Object.fromEntries([...hide.map(id => [id, false]), ...show.map(id => [id, true])])
}

const getRules = (event: ComponentEvent | undefined) =>
  event?.action instanceof VisibilityAction ? event.action.data.params : undefined
