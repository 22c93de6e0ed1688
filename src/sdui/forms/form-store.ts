import { flow } from '../../screen-kit/navigation/flow'

export type Values = Readonly<Record<string, unknown>>

/**
 * What forms leave behind for the requests of the next pages: values under the id of their form. It lives while
 * server-driven pages are open, and is emptied with the last of them, since it may hold the user's token.
 */
const store = flow<Readonly<Record<string, Values>>>(() => ({}))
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

  /** The values of one form. */
  of: (formId: string): Values => store.getState()[formId] ?? {},

  add(formId: string, values: Values) {
    store.setState({ [formId]: { ...formStore.of(formId), ...values } })
  },

  /** One form's values, or only those under some keys. */
  empty(formId: string, keys?: readonly string[]) {
    if (!store.getState()[formId]) return
    const left = Object.entries(formStore.of(formId)).filter(([key]) => keys && !keys.includes(key))
    store.setState({ [formId]: Object.fromEntries(left) })
  },

  /** The values of all forms in one, a later form's over an earlier one's. */
  merged: (): Values => Object.assign({}, ...Object.values(store.getState())),
}
