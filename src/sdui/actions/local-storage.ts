import { anything, flag, list, map, nested, record, text } from '../../records'
import { formStore, without } from '../forms/form-store'
import type { SduiPageController } from '../page/sdui-page-controller'

export class LocalStorageAdd extends record('LocalStorageAdd', { form_id: text, params: map(anything) }) {}

export class LocalStorageRemoveKeys extends record('LocalStorageRemoveKeys', { form_id: text, params: list(text) }) {}

export class LocalStorageRemove extends record('LocalStorageRemove', {
  all: flag,
  by_form_id: list(text).optional(),
  by_params: nested(LocalStorageRemoveKeys).optional(),
}) {}

export class LocalStorageData extends record('LocalStorageData', {
  add: nested(LocalStorageAdd).optional(),
  remove: nested(LocalStorageRemove).optional(),
}) {}

export class LocalStorageAction extends record('LocalStorageAction', { data: nested(LocalStorageData) }) {
  run({ page }: SduiPageController) {
    const store = formStore.of(page)
    const { add, remove } = this.data
    if (add) store.save(add.form_id, known => ({ ...known, ...add.params }))
    const { all, by_form_id, by_params } = remove ?? {}
    if (all) store.reset()
    else if (by_form_id) for (const formId of by_form_id) store.save(formId, () => ({}))
    else if (by_params) store.save(by_params.form_id, known => without(known, key => by_params.params.includes(key)))
  }
}
