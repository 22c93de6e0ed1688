import { anything, flag, map, nested, record, text } from '../../records'
import type { Values } from '../forms/form-store'
import type { SduiFormState } from '../forms/sdui-form-state'
import type { SduiPageController } from '../page/sdui-page-controller'

export class QuillmoreNavigationData extends record('QuillmoreNavigationData', {
  path: text,
  clean: flag,
  replace: flag.or(false),
  params: map(anything).optional(),
  method: text.or('GET'),
}) {}

export class QuillmoreNavigationAction extends record('QuillmoreNavigationAction', {
  data: nested(QuillmoreNavigationData).byIdentity(),
}) {
  run(sdui: SduiPageController, extra?: Values) {
    const { path, clean, replace, params, method } = this.data
    sdui.renewStore()
    if (clean || replace) sdui.topics.hasLedOn = true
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
    form.saveToStore()
    this.run(form.sdui)
  }
}
