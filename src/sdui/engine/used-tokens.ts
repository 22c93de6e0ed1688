import { omitBy, type Values } from './form-store'

/** The payment tokens (`soft_token`) that have been sent. A token belongs only to its payment, so later requests must not contain it. */
export const usedTokens = {
  add: ({ soft_token }: Values) => void tokens.add(soft_token),
  /** Call this function after a rejection, because the user can pay again with the same token. */
  delete: ({ soft_token }: Values) => void tokens.delete(soft_token),
  removeFrom: (values: Values) => omitBy(values, (key, value) => key === 'soft_token' && tokens.has(value)),
}
const tokens = new Set<unknown>()
