import { type Flow, flow } from '../../screen-kit/navigation/flow'
import type { Page } from '../../screen-kit/navigation/page'

export type Values = Readonly<Record<string, unknown>>

interface Entry {
  readonly value: unknown
  readonly by: Page
  /** Whose it is by now. */
  holder: Page
}

/**
 * What forms leave behind for the requests of the next pages: values under the id of their form. What a page has left goes on with the
 * page that takes its place, or goes back to the one below. It ends where that one has only begun the flow, such as the home.
 */
export class FormStore {
  private readonly forms = new Map<string, Map<string, Entry>>()
  /** From the lowest to the top one. */
  private readonly pages = new Set<Page>()
  private readonly withForms = new Set<Page>()
  /** Each flow that begins here begins anew, though the page may have forms itself. */
  home?: Page

  /** The values of one form. */
  valuesOf = (formId: string): Values => valuesIn(this.forms.get(formId))

  /** The values of all forms in one, a later form's over an earlier one's; only those that one page has left, where it is given. */
  merged(by?: Page): Values {
    return Object.assign({}, ...Array.from(this.forms.values(), form => valuesIn(form, by)))
  }

  /** `fields` are all that the form has; those without a value leave none. */
  save(by: Page, formId: string, values: Values, fields: readonly string[] = []) {
    const form = this.forms.get(formId) ?? new Map<string, Entry>()
    this.forms.set(formId, form)
    for (const key of fields) form.delete(key)
    for (const [key, value] of Object.entries(values)) form.set(key, { value, by, holder: by })
  }

  /** One form's values, or only those under some keys. */
  empty(formId: string, keys?: readonly string[]) {
    const form = this.forms.get(formId)
    for (const key of keys ?? form?.keys() ?? []) form?.delete(key)
  }

  /** Gives what takes away all that the form has at this moment, and nothing that has come since: once the page has ordered with it. */
  emptyLater(formId: string, page: Page): () => void {
    const form = this.forms.get(formId)
    const now = [...(form ?? [])]
    return () => {
      for (const [key, entry] of now) if (form?.get(key) === entry) form.delete(key)
      this.fixed.delete(page)
    }
  }

  reset() {
    this.forms.clear()
  }

  join(page: Page) {
    if (this.pages.has(page)) return
    this.pages.add(page)
    page.onClose(() => this.leave(page))
  }

  /** The page takes part in what is collected. */
  joinWithForm(page: Page) {
    if (page !== this.home) this.withForms.add(page)
  }

  /** The page is for this value, which stands in its address, whatever pages above it choose. */
  fix(page: Page, formId: string, key: string, value: unknown) {
    this.fixed.set(page, [...(this.fixed.get(page) ?? []), { formId, key, value }])
  }
  private readonly fixed = new Map<Page, readonly { formId: string; key: string; value: unknown }[]>()

  private leave(page: Page) {
    const isOnTop = page === [...this.pages].at(-1)
    this.pages.delete(page)
    const next = [...this.pages].at(-1)
    const goesOn = next !== this.home && (!isOnTop || [...this.pages].some(page => this.withForms.has(page)))
    const heir = goesOn ? next : undefined
    for (const form of this.forms.values())
      for (const [key, entry] of form) {
        if (entry.holder !== page) continue
        if (heir) entry.holder = heir
        else form.delete(key)
      }
    if (!heir) return
    for (const { formId, key, value } of this.fixed.get(heir) ?? [])
      if (this.forms.get(formId)?.get(key)?.value !== value) this.save(heir, formId, { [key]: value })
  }
}

const valuesIn = (form: ReadonlyMap<string, Entry> | undefined, by?: Page): Values =>
  Object.fromEntries([...(form ?? [])].flatMap(([key, entry]) => (by && by !== entry.by ? [] : [[key, entry.value]])))

const stores = flow(() => new FormStore())

/** It lives while server-driven pages are open, and ends with the last of them, since it may hold the user's token. */
export const formStore: Flow<FormStore> = {
  of(page) {
    const store = stores.of(page)
    store.join(page)
    return store
  },
}
