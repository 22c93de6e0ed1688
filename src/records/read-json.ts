import type { Readable, ReadBy } from './field'
import { Mismatch } from './mismatch'

/** Reads a JSON text. What it says when it can't doesn't quote the text, which may hold a secret. */
export const readJson = <R extends Readable>(readable: R, text: string) => readable.read(decode(text)) as ReadBy<R> // a readable gives its own values

function decode(text: string): unknown {
  try {
    return JSON.parse(text.trim() || 'null') // a backend with nothing to say sends nothing
  } catch {
    throw new Mismatch('JSON', text)
  }
}
