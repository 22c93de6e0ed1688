import { array, dictionary, formatValue, literal, record, string, stringifyJson } from '../records'
import { callChannel } from './connection'

/**
 * Logs an error to the console and the host. Each `Error` is logged only once, so every layer may call this. `args` must not contain
 * confidential values: log a text's length, for example, instead of the text.
 */
export function logError(subject: string, error: unknown, args?: Readonly<Record<string, unknown>>) {
  if (error instanceof Error) {
    if (logged.has(error)) return
    logged.add(error)
  }
  const exception = describeError(error)
  console.error(subject, ...[error === undefined ? undefined : exception, args].filter(part => part !== undefined))
  sendLog(
    new FailureRecord({
      message: `Message: ${subject}\nArguments: ${formatValue(args)}`,
      exception,
      stacktrace: error instanceof Error ? stackTraceElements(error.stack ?? '') : undefined,
    }),
  )
}
const logged = new WeakSet<Error>()

/** Errors whose message quotes a confidential value have a `loggableMessage` without it. */
const describeError = (error: unknown) =>
  error instanceof Error && 'loggableMessage' in error
    ? `${error.name}: ${error.loggableMessage}`
    : String(error ?? null)

export function logDebug(message: string) {
  console.debug(message)
  sendLog(new DebugRecord({ message }))
}

const loggerTag = string.default('QuillmoreAppLogger')

class FailureRecord extends record('LogRecord', {
  tag: loggerTag,
  message: string,
  exception: string,
  stacktrace: array(dictionary(string)).optional(),
  logLevel: literal('e'),
}) {}

class DebugRecord extends record('LogRecord', { tag: loggerTag, message: string, logLevel: literal('d') }) {}

function sendLog(entry: FailureRecord | DebugRecord) {
  // Logging this error to the host would fail as well.
  callChannel('log', 'logMethod', { logArgs: stringifyJson(entry) }).catch(error => console.error('logMethod', error))
}

/** Parses V8 stack frames: "at Class.method (file:line:column)". Minified files need the column, because they have few lines. */
export const stackTraceElements = (stack: string) =>
  stack.split('\n').flatMap((frame): Record<string, string>[] => {
    const [, member, file, line, column] =
      frame.match(/^\s*at (?:(?:async |new )*(.+?) \()?(.+?)(?::(\d+))?(?::(\d+))?\)?$/) ?? []
    if (!file) return []
    const [first = '', ...rest] = (member ?? '<fn>').split('.')
    const place = { file, line: line ?? '0', column: column ?? '0' }
    return [rest.length > 0 ? { ...place, class: first, method: rest.join('.') } : { ...place, method: first }]
  })
