import { anything, flag, list, map, nested, record, text } from '../../records'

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

export class LocalStorageAction extends record('LocalStorageAction', { data: nested(LocalStorageData) }) {}
