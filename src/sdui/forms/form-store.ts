import { flowState } from '../../screen-kit/navigation/flow-state'
import type { Page } from '../../screen-kit/navigation/page'

export type Values = Readonly<Record<string, unknown>>
type ValuesByForm = ReadonlyMap<string, Values>

/**
 * The form values that a page has received from earlier pages or has collected itself. Each page starts with a copy of the previous page's
 * values. What the user enters on a page therefore doesn't change the pages below it, and is discarded when the user goes back.
 */
export class FormStore {
  /** The values with which the page itself is requested. */
  initialValues: ValuesByForm
  /** The values that mutations of the page send, and that the next page receives. */
  currentValues: ValuesByForm
  private readonly valuesAtOpen: ValuesByForm
  /** Values for the page that is opened next. They replace `currentValues` there. */
  nextPageValues?: ValuesByForm

  constructor(private readonly openStores: Set<FormStore>) {
    const previous = [...openStores].at(-1)
    this.valuesAtOpen = previous?.nextPageValues ?? previous?.currentValues ?? new Map()
    this.initialValues = this.currentValues = this.valuesAtOpen
    if (previous) previous.nextPageValues = undefined
    openStores.add(this)
  }

  /** The values of all forms in one object. */
  get merged(): Values {
    return Object.assign({}, ...this.currentValues.values(), ...this.initialValues.values())
  }

  valuesOf = (formId: string): Values => this.currentValues.get(formId) ?? {}

  /** Changes values for this page and the pages that it opens. */
  update(formId: string, change: Change) {
    this.currentValues = updateForm(this.currentValues, formId, change)
  }

  /** Changes values for all open pages, which also use them the next time they are requested. */
  updateAllPages(formId: string, change: Change) {
    for (const page of this.openStores) {
      page.initialValues = updateForm(page.initialValues, formId, change)
      page.currentValues = updateForm(page.currentValues, formId, change)
    }
  }

  /**
   * Discards what the user has entered in some fields, and restores their initial values. `values` are also removed from later page
   * requests.
   */
  discard(formId: string, ids: readonly string[], values: Values = {}) {
    const isDiscarded = (id: string) => ids.includes(id)
    this.removeSaved(formId, values)
    const restored = omitBy(this.initialValues.get(formId) ?? {}, id => !isDiscarded(id))
    this.update(formId, current => ({ ...omitBy(current, isDiscarded), ...omitBy(restored, id => !(id in current)) }))
  }

  /** After a successful mutation, removes the values that it has sent from all pages. Values that have changed since then are kept. */
  removeSent(formId: string, sent: Values) {
    for (const page of this.openStores) {
      page.update(formId, current => omitBy(current, (id, value) => sent[id] === value))
      page.removeSaved(formId, sent)
    }
  }

  /** Removes values from `initialValues`, except those with which the page was opened. */
  private removeSaved(formId: string, values: Values) {
    const valuesAtOpen = this.valuesAtOpen.get(formId) ?? {}
    this.initialValues = updateForm(this.initialValues, formId, saved =>
      omitBy(saved, (id, value) => id in values && values[id] === value && valuesAtOpen[id] !== value),
    )
  }

  reset() {
    for (const page of this.openStores) page.initialValues = page.currentValues = new Map()
  }
}

type Change = (values: Values) => Values

const updateForm = (forms: ValuesByForm, formId: string, change: Change): ValuesByForm =>
  new Map(forms).set(formId, change(forms.get(formId) ?? {}))

export const omitBy = (values: Values, predicate: (key: string, value: unknown) => boolean): Values =>
  Object.fromEntries(Object.entries(values).filter(([key, value]) => !predicate(key, value)))

const flowStores = flowState(() => new Set<FormStore>())

/** The stores are deleted when the last server-driven page of the flow closes, because they may contain the user's soft token. */
export const formStore = {
  get: (page: Page): FormStore =>
    page.getOrCreate(formStore, () => {
      const openStores = flowStores.get(page)
      const store = new FormStore(openStores)
      page.onClose(() => openStores.delete(store))
      return store
    }),
}
