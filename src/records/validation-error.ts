/** Thrown if JSON doesn't match its schema. The message begins with the path: `Pocket.tags: [1]: expected a string, received null`. */
export class ValidationError extends Error {
  override readonly name = 'ValidationError'
  /** The message without the received string, which may be confidential. */
  readonly loggableMessage: string

  /** The message says "expected …, received …", unless `problem` contains another text. */
  constructor(
    private readonly expected: string,
    private readonly received: unknown,
    private readonly problem?: string,
    private readonly path: readonly string[] = [],
  ) {
    const describe = (value: string) =>
      [...path, problem ? `${value}${problem}` : `expected ${expected}, received ${typeName(received)}`].join(': ')
    super(describe(typeof received === 'string' ? `\`${received}\` ` : ''))
    this.loggableMessage = describe(typeof received === 'string' ? 'the value ' : '')
  }

  /** Returns the same error with the name of the enclosing record, field or array index in front of its path. */
  in(parent: string) {
    return new ValidationError(this.expected, this.received, this.problem, [parent, ...this.path])
  }
}

/** Adds the enclosing record, field or array index to the path of a validation error. Other errors are returned unchanged. */
export const addToPath = (parent: string, error: unknown) =>
  error instanceof ValidationError ? error.in(parent) : error

function typeName(value: unknown): string {
  if (Array.isArray(value)) return 'an array'
  if (value === null || value === Number.POSITIVE_INFINITY || value === Number.NEGATIVE_INFINITY) return String(value)
  return typeNames[typeof value] ?? String(value)
}
const typeNames: Partial<Record<string, string>> = {
  string: 'a string',
  number: 'a number',
  bigint: 'a number',
  boolean: 'a boolean',
  object: 'an object',
}
