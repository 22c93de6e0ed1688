import { array, boolean, nested, record, string } from '../../records'
import { actionRecord, logUnimplemented } from '../engine/action'
import type { ActionContext } from '../engine/action-context'

/** The ids of the components to show and to hide. */
export class VisibilityRules extends record('VisibilityRules', {
  show: array(string).default([]),
  hide: array(string).default([]),
}) {}

export class VisibilityData extends record('VisibilityData', { params: nested(VisibilityRules) }) {}

export class VisibilityAction extends actionRecord('VisibilityAction', {
  data: nested(VisibilityData),
  close_flow: boolean.optional(),
}) {
  override get visibility() {
    return this.data.params
  }

  /** The form has already shown or hidden the fields, if the user has selected an option. */
  override run({ sdui, form, changedId = '' }: ActionContext) {
    if (!form) return logUnimplemented(this)
    if (form.ownField(changedId)?.choice?.previousVisibility) return undefined
    const { show, hide } = this.data.params
    return sdui.logMistake(`Only options, checkboxes and switches can show or hide fields: ${[...show, ...hide]}`)
  }
}
