import { array, boolean, dictionary, nested, record, string, unknown } from '../../records'
import { actionRecord } from '../engine/action'
import type { ActionContext } from '../engine/action-context'
import { formStore, omitBy } from '../engine/form-store'

export class LocalStorageAdd extends record('LocalStorageAdd', { form_id: string, params: dictionary(unknown) }) {}

export class LocalStorageRemoveKeys extends record('LocalStorageRemoveKeys', {
  form_id: string,
  params: array(string),
}) {}

export class LocalStorageRemove extends record('LocalStorageRemove', {
  all: boolean,
  by_form_id: array(string).optional(),
  by_params: nested(LocalStorageRemoveKeys).optional(),
}) {}

export class LocalStorageData extends record('LocalStorageData', {
  add: nested(LocalStorageAdd).optional(),
  remove: nested(LocalStorageRemove).optional(),
}) {}

/** Updates form values that all open pages share. The name comes from the backend, and doesn't mean the browser's `localStorage`. */
export class LocalStorageAction extends actionRecord('LocalStorageAction', { data: nested(LocalStorageData) }) {
  override get isRepeatable() {
    return true
  }

  override run({ sdui }: ActionContext) {
    const store = formStore.get(sdui.page)
    const { add, remove } = this.data
    if (add) store.updateAllPages(add.form_id, values => ({ ...values, ...add.params }))
    const { all, by_form_id, by_params } = remove ?? {}
    if (all) store.reset()
    else if (by_form_id) for (const formId of by_form_id) store.updateAllPages(formId, () => ({}))
    else if (by_params)
      store.updateAllPages(by_params.form_id, values => omitBy(values, key => by_params.params.includes(key)))
  }
}
