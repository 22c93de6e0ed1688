import { boolean, dictionary, nested, record, string, unknown } from '../../records'
import { formStore, type Values } from '../engine/form-store'
import type { SduiFormState } from '../engine/sdui-form-state'
import type { SduiPageController } from '../engine/sdui-page-controller'

export class QuillmoreNavigationData extends record('QuillmoreNavigationData', {
  path: string,
  clean: boolean,
  replace: boolean.default(false),
  params: dictionary(unknown).optional(),
  method: string.default('GET'),
}) {}

/** Opens a page of this web app. */
export class QuillmoreNavigationAction extends record('QuillmoreNavigationAction', {
  data: nested(QuillmoreNavigationData).comparedByReference(),
}) {
  /** Opens the page, and passes the form values to it. */
  run(sdui: SduiPageController, extraValues?: Values, form?: SduiFormState) {
    const { path, clean, replace, params, method } = this.data
    const store = formStore.get(sdui.page)
    store.currentValues = new Map(Array.from(store.currentValues.keys(), id => [id, sdui.form(id).storedValues]))
    store.nextPageValues = form && new Map(store.currentValues).set(form.id, form.allValues)
    if (clean || replace) sdui.pageState.topics.hasNavigated = true
    sdui.page.openNamed(path, {
      argument: { params: { ...params, ...extraValues }, method },
      transition: 'right',
      clearStack: clean,
      replace,
      // With `replace`, going back skips this page: it stays open below the new page, and closes together with it.
      onResult: replace ? (_, pageBelow) => pageBelow.close() : undefined,
    })
  }

  runInForm(form: SduiFormState) {
    this.run(form.sdui, undefined, form)
  }
}
