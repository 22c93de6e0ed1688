import { flow } from '../../screen-kit/navigation/flow'

export type Values = Readonly<Record<string, unknown>>

interface Kept {
  /** What the form's fields held when it was last saved. */
  readonly saved: Values
  /** What was put beside them since. */
  readonly added: Values
}

/** What forms leave behind for the requests of the next pages: values under the id of their form. */
export class FormStore {
  private readonly forms = new Map<string, Kept>()

  kept = (formId: string): Kept => this.forms.get(formId) ?? nothing

  /** The values of one form. */
  valuesOf = (formId: string): Values => {
    const { saved, added } = this.kept(formId)
    return { ...saved, ...added }
  }

  add(formId: string, values: Values) {
    const { saved, added } = this.kept(formId)
    this.forms.set(formId, { saved, added: { ...added, ...values } })
  }

  /** `fields` are all that the form has; those without a value leave none. */
  save(formId: string, values: Values, fields: readonly string[]) {
    const { saved, added } = this.kept(formId)
    this.forms.set(formId, {
      saved: { ...without(saved, fields), ...values },
      added: without(added, Object.keys(values)),
    })
  }

  /** A field says otherwise by now. */
  overrule(formId: string, key: string) {
    const { saved, added } = this.kept(formId)
    if (Object.hasOwn(added, key)) this.forms.set(formId, { saved, added: without(added, [key]) })
  }

  /** One form's values, or only those under some keys. */
  empty(formId: string, keys?: readonly string[]) {
    if (!this.forms.has(formId)) return
    const { saved, added } = this.kept(formId)
    this.forms.set(formId, keys ? { saved: without(saved, keys), added: without(added, keys) } : nothing)
  }

  reset() {
    this.forms.clear()
  }

  /** The values of all forms in one, a later form's over an earlier one's. */
  get merged(): Values {
    return Object.assign({}, ...Array.from(this.forms.keys(), this.valuesOf))
  }
}

/** It lives while server-driven pages are open, and ends with the last of them, since it may hold the user's token. */
export const formStore = flow(() => new FormStore())

const nothing: Kept = { saved: {}, added: {} }

export const without = <T>(values: Readonly<Record<string, T>>, keys: readonly string[]): Readonly<Record<string, T>> =>
  Object.fromEntries(Object.entries(values).filter(([key]) => !keys.includes(key)))
