import { flowState } from '../../screen-kit/navigation/flow-state'
import type { Page } from '../../screen-kit/navigation/page'

export type Values = Readonly<Record<string, unknown>>
type ValuesByForm = ReadonlyMap<string, Values>

/** The form values of a page. Changes are discarded when the user goes back. */
export class FormStore {
  /** Sent when the page is requested or refetched. */
  requestValues: ValuesByForm
  /** Sent by the actions of the page, and copied to the next page. */
  currentValues: ValuesByForm
  /** Copied from the previous page when this page was opened. */
  private readonly receivedValues: ValuesByForm
  /** Copied to the next page instead of `currentValues`, if set. */
  nextPageValues?: ValuesByForm

  constructor(private readonly openStores: Set<FormStore>) {
    const previous = [...openStores].at(-1)
    this.receivedValues = previous?.nextPageValues ?? previous?.currentValues ?? new Map()
    this.requestValues = this.currentValues = this.receivedValues
    if (previous) previous.nextPageValues = undefined
    openStores.add(this)
  }

  /** The values of all forms in one object. */
  get mergedValues(): Values {
    return Object.assign({}, ...this.currentValues.values(), ...this.requestValues.values())
  }

  getValues = (formId: string): Values => this.currentValues.get(formId) ?? {}

  /** Changes values for this page and the pages that it opens. */
  update(formId: string, change: Change) {
    this.currentValues = updateForm(this.currentValues, formId, change)
  }

  updateAllPages(formId: string, change: Change) {
    for (const page of this.openStores) {
      page.requestValues = updateForm(page.requestValues, formId, change)
      page.currentValues = updateForm(page.currentValues, formId, change)
    }
  }

  /** Resets fields, and discards the `values` that the user has entered. */
  resetFields(formId: string, ids: readonly string[], values: Values = {}) {
    const isReset = (id: string) => ids.includes(id)
    this.removeRequestValues(formId, values)
    const restored = omitBy(this.requestValues.get(formId) ?? {}, id => !isReset(id))
    this.update(formId, current => ({ ...omitBy(current, isReset), ...omitBy(restored, id => !(id in current)) }))
  }

  /** After a successful mutation, removes the sent values from all pages. Keeps values that have changed since then. */
  removeSent(formId: string, sent: Values) {
    for (const page of this.openStores) {
      page.update(formId, current => omitBy(current, (id, value) => sent[id] === value))
      page.removeRequestValues(formId, sent)
    }
  }

  /** Removes values from `requestValues`, except those that came from the previous page. */
  private removeRequestValues(formId: string, values: Values) {
    const receivedValues = this.receivedValues.get(formId) ?? {}
    this.requestValues = updateForm(this.requestValues, formId, saved =>
      omitBy(saved, (id, value) => id in values && values[id] === value && receivedValues[id] !== value),
    )
  }

  reset() {
    for (const page of this.openStores) page.requestValues = page.currentValues = new Map()
  }
}

type Change = (values: Values) => Values

const updateForm = (forms: ValuesByForm, formId: string, change: Change): ValuesByForm =>
  new Map(forms).set(formId, change(forms.get(formId) ?? {}))

export const omitBy = (values: Values, predicate: (key: string, value: unknown) => boolean): Values =>
  Object.fromEntries(Object.entries(values).filter(([key, value]) => !predicate(key, value)))

const flowStores = flowState(() => new Set<FormStore>())

export const formStore = {
  get: (page: Page): FormStore =>
    page.getOrCreate(formStore, () => {
      const openStores = flowStores.get(page)
      const store = new FormStore(openStores)
      page.onClose(() => openStores.delete(store))
      return store
    }),
}
