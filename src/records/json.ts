import type { InferOutput, Schema } from './field'
import { ValidationError } from './validation-error'

/**
 * Reads a JSON text. A whole number with more digits than a number keeps is a bigint in code, so that an id stays the one that it
 * is. What it says when it can't doesn't quote the text, which may hold a secret.
 */
export const parseJson = <R extends Schema>(readable: R, text: string) => readable.parse(decode(text)) as InferOutput<R> // a readable gives its own values

/** The JSON text of a value. A record writes itself under its wire keys, and a bigint its digits. */
export const stringifyJson = (value: object): string =>
  JSON.stringify(value, (_, item) => (typeof item === 'bigint' ? `\0${item}` : item)).replace(/"\\u0000(-?\d+)"/g, '$1')

function decode(text: string): unknown {
  const json = text.trim() || 'null' // a backend with nothing to say sends nothing
  try {
    return mayHoldLongNumbers.test(json) ? decodeExactly(json) : JSON.parse(json)
  } catch {
    throw new ValidationError('JSON', text)
  }
}

/** Texts are long and read at each start, so those without such a number, nearly all, take the native way. */
const mayHoldLongNumbers = /(?:^|[\s:,[])-?\d{16}/

/** Browsers of today round such a number before anybody sees its digits. So they travel as a text, behind a sign that no other has. */
const decodeExactly = (json: string) =>
  JSON.parse(
    json.replace(textsAndLongNumbers, part => (part.startsWith('"') ? part : `"\\u0000${part}"`)),
    (_, value) => (typeof value === 'string' && /^\0-?\d+$/.test(value) ? exact(value.slice(1)) : value),
  )

const textsAndLongNumbers = /"[^"\\]*(?:\\.[^"\\]*)*"|(?<=^|[\s:,[])-?\d{16,}(?=$|[\s,\]}])/g

const exact = (digits: string) => (Number.isSafeInteger(Number(digits)) ? Number(digits) : BigInt(digits))
