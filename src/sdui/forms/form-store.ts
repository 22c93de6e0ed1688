import { flowState } from '../../screen-kit/navigation/flow-state'
import type { Page } from '../../screen-kit/navigation/page'

export type Values = Readonly<Record<string, unknown>>
type Forms = ReadonlyMap<string, Values>

/**
 * What forms have collected, as one page has it: values under the id of their form. A page begins with what the one had that led to it. So
 * what is filled in above changes nothing below, and is gone when it is given up.
 */
export class FormStore {
  /** What the page is for: its own request goes by it. */
  initialValues: Forms
  /** What goes along with what the page orders, and to the next one. */
  currentValues: Forms
  /** What it was opened with. */
  private readonly valuesAtOpen: Forms
  /** What a page gets that has yet to be opened from here. */
  nextPageValues?: Forms

  constructor(private readonly openStores: Set<FormStore>) {
    const opener = [...openStores].at(-1)
    this.valuesAtOpen =
      this.initialValues =
      this.currentValues =
        opener?.nextPageValues ?? opener?.currentValues ?? new Map()
    if (opener) opener.nextPageValues = undefined
    openStores.add(this)
  }

  /** The values of all forms in one, a later form's over an earlier one's. */
  get merged(): Values {
    return Object.assign({}, ...this.currentValues.values(), ...this.initialValues.values())
  }

  valuesOf = (formId: string): Values => this.currentValues.get(formId) ?? {}

  /** For what counts only here and on pages that are opened from here, such as a choice or a token. */
  update(formId: string, change: Change) {
    this.currentValues = changed(this.currentValues, formId, change)
  }

  /** What was filled in here is given up, so that what the page has got for these fields counts again. */
  discard(formId: string, ids: readonly string[], values: Values = {}) {
    const isOver = (id: string) => ids.includes(id)
    this.removeSaved(formId, values)
    const given = omitBy(this.initialValues.get(formId) ?? {}, id => !isOver(id))
    this.update(formId, known => ({ ...omitBy(known, isOver), ...omitBy(given, id => !(id in known)) }))
  }

  /** What is stored expressly counts on all open pages, and for what they are. */
  updateAllPages(formId: string, change: Change) {
    for (const page of this.openStores) {
      page.initialValues = changed(page.initialValues, formId, change)
      page.currentValues = changed(page.currentValues, formId, change)
    }
  }

  /** These values are over, such as those that were sent with an order: they go along from no page any more. What has come since does. */
  removeSent(formId: string, values: Values) {
    const isOver = (key: string, value: unknown) => values[key] === value
    for (const page of this.openStores) {
      page.update(formId, known => omitBy(known, isOver))
      page.removeSaved(formId, values)
    }
  }

  /** What was stored expressly is over, but not what the page was opened for. */
  private removeSaved(formId: string, values: Values) {
    const opened = this.valuesAtOpen.get(formId) ?? {}
    const isOver = (key: string, value: unknown) => key in values && values[key] === value && opened[key] !== value
    this.initialValues = changed(this.initialValues, formId, known => omitBy(known, isOver))
  }

  reset() {
    for (const page of this.openStores) page.initialValues = page.currentValues = new Map()
  }
}

type Change = (known: Values) => Values
const changed = (forms: Forms, formId: string, change: Change): Forms =>
  new Map(forms).set(formId, change(forms.get(formId) ?? {}))

export const omitBy = (values: Values, isOver: (key: string, value: unknown) => boolean): Values =>
  Object.fromEntries(Object.entries(values).filter(([key, value]) => !isOver(key, value)))

const stores = flowState(() => new Set<FormStore>())

/** It lives while server-driven pages are open, and ends with the last of them, since it may hold the user's token. */
export const formStore = {
  get: (page: Page): FormStore =>
    page.getOrCreate(formStore, () => {
      const open = stores.get(page)
      const store = new FormStore(open)
      page.onClose(() => open.delete(store))
      return store
    }),
}
