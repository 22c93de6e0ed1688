import { array, boolean, nested, record, string } from '../../records'
import type { ComponentEvent } from '../engine/component-event'
import type { SduiFormState } from '../engine/sdui-form-state'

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
 * Returns the ids of the fields to show or hide when the user selects another option: those in the `hide` list of the previous option, and
 * those in the `show` list of the selected one. Fields in both lists don't change.
 */
export function getToggledIds(
  previous: ComponentEvent | undefined,
  selected: ComponentEvent | undefined,
): readonly string[] {
  if (previous === selected) return []
  const [hide, show] = [getRules(previous)?.hide ?? [], getRules(selected)?.show ?? []]
  return [...hide.filter(id => !show.includes(id)), ...show.filter(id => !hide.includes(id))]
}

const getRules = (event: ComponentEvent | undefined) =>
  event?.action instanceof VisibilityAction ? event.action.data.params : undefined
