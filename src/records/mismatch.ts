/** JSON that isn't what a reader expects. The message names the place and what was found there. */
export class Mismatch extends Error {
  override readonly name = 'Mismatch'

  constructor(
    private readonly expected: string,
    private readonly found: unknown,
    private readonly reason?: string,
    private readonly place: readonly string[] = [],
  ) {
    super([...place, reason ?? `expected ${expected}, found ${briefly(found)}`].join(': '))
  }

  /** The same mismatch, seen from the record or list around it. */
  in(place: string) {
    return new Mismatch(this.expected, this.found, this.reason, [place, ...this.place])
  }
}

/** An error from within a record or list, as it is thrown on: a mismatch tells the place. */
export const seenFrom = (place: string, error: unknown) => (error instanceof Mismatch ? error.in(place) : error)

/** Texts are cut short: they may be long, and a log is no place for them. */
function briefly(found: unknown): string {
  if (found === undefined || found === null) return 'nothing'
  if (typeof found === 'string') return `the text "${found.length > 24 ? `${found.slice(0, 24)}…` : found}"`
  if (Array.isArray(found)) return 'a list'
  return typeof found === 'object' ? 'an object' : String(found)
}
