import { array, dictionary, formatValue, literal, record, string, stringifyJson } from '../records'
import { callChannel } from './connection'

/** Logs an error once, to the console and to the host. `args` must not contain confidential values. */
export function logError(subject: string, error: unknown, args?: Readonly<Record<string, unknown>>) {
  if (error instanceof Error) {
    if (logged.has(error)) return
    logged.add(error)
  }
  const exception = describeError(error)
  console.error(subject, ...[error === undefined ? undefined : exception, args].filter(value => value !== undefined))
  sendLog(
    new FailureRecord({
      message: `Message: ${subject}\nArguments: ${formatValue(args)}`,
      exception,
      stacktrace: error instanceof Error ? stackTraceElements(error.stack ?? '') : undefined,
    }),
  )
}
const logged = new WeakSet<Error>()

/** Formats an error for the log. Uses `loggableMessage` if there is one, because `message` may contain confidential values. */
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
  // Only logged to the console, because logging this error to the host would probably fail, too.
  callChannel('log', 'logMethod', { logArgs: stringifyJson(entry) }).catch(error => console.error('logMethod', error))
}

/** Parses the lines of a V8 stack trace, such as "at Class.method (file:line:column)". */
export const stackTraceElements = (stack: string) =>
  stack.split('\n').flatMap((frame): Record<string, string>[] => {
    const [, member, file, line, column] =
      frame.match(/^\s*at (?:(?:async |new )*(.+?) \()?(.+?)(?::(\d+))?(?::(\d+))?\)?$/) ?? []
    if (!file) return []
    const [first = '', ...rest] = (member ?? '<fn>').split('.')
    const position = { file, line: line ?? '0', column: column ?? '0' }
    return [rest.length > 0 ? { ...position, class: first, method: rest.join('.') } : { ...position, method: first }]
  })
