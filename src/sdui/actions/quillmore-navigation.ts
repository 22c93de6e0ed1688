import { boolean, dictionary, nested, record, string, unknown } from '../../records'
import { formStore, type Values } from '../forms/form-store'
import type { SduiFormState } from '../forms/sdui-form-state'
import type { SduiPageController } from '../page/sdui-page-controller'

export class QuillmoreNavigationData extends record('QuillmoreNavigationData', {
  path: string,
  clean: boolean,
  replace: boolean.default(false),
  params: dictionary(unknown).optional(),
  method: string.default('GET'),
}) {}

export class QuillmoreNavigationAction extends record('QuillmoreNavigationAction', {
  data: nested(QuillmoreNavigationData).comparedByReference(),
}) {
  /** What was collected goes along, and what the form says that leads on. */
  run(sdui: SduiPageController, extra?: Values, form?: SduiFormState) {
    const { path, clean, replace, params, method } = this.data
    const store = formStore.get(sdui.page)
    store.currentValues = new Map(Array.from(store.currentValues.keys(), id => [id, sdui.form(id).storedValues]))
    store.nextPageValues = form && new Map(store.currentValues).set(form.id, form.valuesWithStore)
    if (clean || replace) sdui.shared.topics.hasNavigated = true
    sdui.page.openNamed(path, {
      argument: { params: { ...params, ...extra }, method },
      transition: 'right',
      clearStack: clean,
      replace,
      // Who leaves the new page leaves the one below it too.
      onResult: replace ? (_, below) => below.close() : undefined,
    })
  }

  runInForm(form: SduiFormState) {
    this.run(form.sdui, undefined, form)
  }
}
