/** JSON that isn't what a reader expects. The message names the place and the kind of value that was found there. */
export class ValidationError extends Error {
  override readonly name = 'Mismatch'
  /** The message without the text that was found, which may be a secret. */
  readonly loggableMessage: string

  constructor(
    private readonly expected: string,
    private readonly received: unknown,
    private readonly reason?: string,
    private readonly path: readonly string[] = [],
  ) {
    const told = (subject: string) =>
      [...path, reason ? `${subject}${reason}` : `expected ${expected}, found ${kindOf(received)}`].join(': ')
    super(told(typeof received === 'string' ? `\`${received}\` ` : ''))
    this.loggableMessage = told(typeof received === 'string' ? 'a text ' : '')
  }

  /** The same mismatch, seen from the record or list around it. */
  in(place: string) {
    return new ValidationError(this.expected, this.received, this.reason, [place, ...this.path])
  }
}

/** An error from within a record or list, as it is thrown on: a mismatch tells the place. */
export const addToPath = (place: string, error: unknown) => (error instanceof ValidationError ? error.in(place) : error)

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
