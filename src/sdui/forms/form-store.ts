import { flow } from '../../screen-kit/navigation/flow'

export type Values = Readonly<Record<string, unknown>>

interface Kept {
  /** What the form's fields held when it was last saved. */
  readonly saved: Values
  /** What was put beside them since. */
  readonly added: Values
}

/**
 * What forms leave behind for the requests of the next pages: values under the id of their form. It lives while
 * server-driven pages are open, and is emptied with the last of them, since it may hold the user's token.
 */
const store = flow<Readonly<Record<string, Kept>>>(() => ({}))
let pages = 0

export const formStore = {
  ...store,

  enter() {
    pages++
    return () => {
      pages--
      if (pages === 0) store.reset()
    }
  },

  kept: (formId: string): Kept => store.getState()[formId] ?? nothing,

  /** The values of one form. */
  of(formId: string): Values {
    const { saved, added } = formStore.kept(formId)
    return { ...saved, ...added }
  },

  add(formId: string, values: Values) {
    const { saved, added } = formStore.kept(formId)
    store.setState({ [formId]: { saved, added: { ...added, ...values } } })
  },

  /** `fields` are all that the form has; those without a value leave none. */
  save(formId: string, values: Values, fields: readonly string[]) {
    const { saved, added } = formStore.kept(formId)
    store.setState({
      [formId]: { saved: { ...without(saved, fields), ...values }, added: without(added, Object.keys(values)) },
    })
  },

  /** A field says otherwise by now. */
  overrule(formId: string, key: string) {
    const { saved, added } = formStore.kept(formId)
    if (Object.hasOwn(added, key)) store.setState({ [formId]: { saved, added: without(added, [key]) } })
  },

  /** One form's values, or only those under some keys. */
  empty(formId: string, keys?: readonly string[]) {
    if (!store.getState()[formId]) return
    const { saved, added } = formStore.kept(formId)
    store.setState({
      [formId]: keys ? { saved: without(saved, keys), added: without(added, keys) } : nothing,
    })
  },

  /** The values of all forms in one, a later form's over an earlier one's. */
  merged: (): Values => Object.assign({}, ...Object.keys(store.getState()).map(formStore.of)),
}

const nothing: Kept = { saved: {}, added: {} }

export const without = <T>(values: Readonly<Record<string, T>>, keys: readonly string[]): Readonly<Record<string, T>> =>
  Object.fromEntries(Object.entries(values).filter(([key]) => !keys.includes(key)))
