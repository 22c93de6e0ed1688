/** JSON that isn't what a reader expects. The message names the place and the kind of value that was found there. */
export class Mismatch extends Error {
  override readonly name = 'Mismatch'
  /** The message without the text that was found, which may be a secret. */
  readonly loggableMessage: string

  constructor(
    private readonly expected: string,
    private readonly found: unknown,
    private readonly reason?: string,
    private readonly place: readonly string[] = [],
  ) {
    const told = (subject: string) =>
      [...place, reason ? `${subject}${reason}` : `expected ${expected}, found ${kindOf(found)}`].join(': ')
    super(told(typeof found === 'string' ? `\`${found}\` ` : ''))
    this.loggableMessage = told(typeof found === 'string' ? 'a text ' : '')
  }

  /** The same mismatch, seen from the record or list around it. */
  in(place: string) {
    return new Mismatch(this.expected, this.found, this.reason, [place, ...this.place])
  }
}

/** An error from within a record or list, as it is thrown on: a mismatch tells the place. */
export const seenFrom = (place: string, error: unknown) => (error instanceof Mismatch ? error.in(place) : error)

function kindOf(found: unknown): string {
  if (found === undefined || found === null) return 'nothing'
  if (Array.isArray(found)) return 'a list'
  if (found === Number.POSITIVE_INFINITY || found === Number.NEGATIVE_INFINITY) return 'an endless one'
  return kinds[typeof found] ?? String(found)
}
const kinds: Partial<Record<string, string>> = {
  string: 'a text',
  number: 'a number',
  bigint: 'a number',
  object: 'an object',
}
