import { omitBy, type Values } from './form-store'

/** The payment tokens (`soft_token`) that have been sent. Requests that only read data, such as the next page, must not contain them. */
export const usedTokens = {
  add: ({ soft_token }: Values) => void tokens.add(soft_token),
  /** Call this function when the user has confirmed again, because the host may return the same token. */
  delete: ({ soft_token }: Values) => void tokens.delete(soft_token),
  removeFrom: (values: Values) => omitBy(values, (key, value) => key === 'soft_token' && tokens.has(value)),
}
const tokens = new Set<unknown>()
