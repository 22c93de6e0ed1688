import type { InferOutput, Schema } from './field'
import { ValidationError } from './validation-error'

/** Parses a JSON string. Integers that are too large for a JavaScript number become bigints, so that ids keep all digits. */
export const parseJson = <R extends Schema>(schema: R, text: string) => schema.parse(decode(text)) as InferOutput<R>

/** Serializes a value to JSON. Unlike `JSON.stringify`, it supports bigints and writes them as numbers. */
export const stringifyJson = (value: object): string =>
  JSON.stringify(value, (_, item) => (typeof item === 'bigint' ? `\0${item}` : item)).replace(/"\\u0000(-?\d+)"/g, '$1')

function decode(text: string): unknown {
  const json = text.trim() || 'null' // some responses have an empty body
  try {
    return mayContainLongIntegers.test(json) ? decodeWithBigInts(json) : JSON.parse(json)
  } catch {
    throw new ValidationError('valid JSON', text)
  }
}

/** Detects integers that `JSON.parse` may round. */
const mayContainLongIntegers = /(?:^|[\s:,[])-?\d{16}/

/** `JSON.parse` would round long integers, so they are first replaced with strings that begin with a null character. */
const decodeWithBigInts = (json: string) =>
  JSON.parse(
    json.replace(stringsAndLongIntegers, match => (match.startsWith('"') ? match : `"\\u0000${match}"`)),
    (_, value) => (typeof value === 'string' && /^\0-?\d+$/.test(value) ? parseInteger(value.slice(1)) : value),
  )

/** Also matches strings, so that digits inside them aren't replaced. */
const stringsAndLongIntegers = /"[^"\\]*(?:\\.[^"\\]*)*"|(?<=^|[\s:,[])-?\d{16,}(?=$|[\s,\]}])/g

const parseInteger = (digits: string) => (Number.isSafeInteger(Number(digits)) ? Number(digits) : BigInt(digits))
