import { anything, flag, list, map, nested, record, text } from '../../records'
import { formStore } from '../forms/form-store'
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
    if (add) store.save(page, add.form_id, add.params)
    if (remove?.all) store.reset()
    else if (remove?.by_form_id) for (const formId of remove.by_form_id) store.empty(formId)
    else if (remove?.by_params) store.empty(remove.by_params.form_id, remove.by_params.params)
  }
}
