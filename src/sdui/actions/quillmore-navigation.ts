import { boolean, dictionary, nested, record, string, unknown } from '../../records'
import { actionRecord } from '../engine/action'
import type { ActionContext } from '../engine/action-context'
import { formStore } from '../engine/form-store'

export class QuillmoreNavigationData extends record('QuillmoreNavigationData', {
  path: string,
  clean: boolean,
  replace: boolean.default(false),
  params: dictionary(unknown).optional(),
  method: string.default('GET'),
}) {}

/** Opens a page of the module. */
export class QuillmoreNavigationAction extends actionRecord('QuillmoreNavigationAction', {
  data: nested(QuillmoreNavigationData).comparedByReference(),
}) {
  override get isRepeatable() {
    return true
  }

  override get opensPage() {
    return true
  }

  /** Opens the page, and passes the form values to it. */
  override run({ sdui, form, values, isInList }: ActionContext) {
    const { path, clean, replace, params, method } = this.data
    const store = formStore.get(sdui.page)
    store.currentValues = new Map(Array.from(store.currentValues.keys(), id => [id, sdui.form(id).storedValues]))
    store.nextPageValues = form && new Map(store.currentValues).set(form.id, form.allValues)
    if (clean || replace) sdui.pageState.topics.hasNavigated = true
    sdui.page.openNamed(path, {
      // The page receives form values through the store, but payment tokens as parameters.
      argument: { params: { ...params, ...(!form && !isInList && values) }, method },
      transition: 'right',
      clearStack: clean,
      replace,
      // With `replace`, the new page replaces this one. Going back then also closes the page below.
      onResult: replace ? (_, pageBelow) => pageBelow.close() : undefined,
    })
  }
}
