/** Thrown if JSON doesn't match its schema. The message begins with the path: `Pocket.tags: [1]: expected a string, received null`. */
export class ValidationError extends Error {
  override readonly name = 'ValidationError'
  /** The error message without the received value, which may be confidential. */
  readonly loggableMessage: string

  /** `problem` replaces the default message "expected …, received …". */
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

  /** Returns a copy of the error whose path begins with `parent`: the name of a record or field, or an array index. */
  withParent(parent: string) {
    return new ValidationError(this.expected, this.received, this.problem, [parent, ...this.path])
  }
}

/** Adds `parent` to the beginning of a validation error's path. Returns other errors unchanged. */
export const addToPath = (parent: string, error: unknown) =>
  error instanceof ValidationError ? error.withParent(parent) : error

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
