import { array, dictionary, formatValue, literal, record, string, stringifyJson } from '../records'
import { callChannel } from './connection'

/**
 * Logs an error to the console and the host app, but only once, even if several callers catch and log it. `args` must not contain
 * confidential values: log the length of a text instead of the text.
 */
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

/** If the message of an error may contain confidential values, the error has a `loggableMessage` without them. */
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
