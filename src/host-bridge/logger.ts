import { list, map, record, tag, text, textOf, writeJson } from '../records'
import { callChannel } from './connection'

/**
 * A failure, with what is needed to find it. Never a secret: say what a value is, not what it holds. An error leaves one
 * record, by whoever logs it first, however many hands it goes through.
 */
export function logError(subject: string, error: unknown, args?: Readonly<Record<string, unknown>>) {
  if (error instanceof Error) {
    if (logged.has(error)) return
    logged.add(error)
  }
  const exception = findingOf(error)
  console.error(subject, ...[error === undefined ? undefined : exception, args].filter(part => part !== undefined))
  sendLog(
    new FailureRecord({
      message: `Message: ${subject}\nArguments: ${textOf(args)}`,
      exception,
      stacktrace: error instanceof Error ? stackTraceElements(error.stack ?? '') : undefined,
    }),
  )
}
const logged = new WeakSet<Error>()

/** An error whose message quotes a value says in `finding` what is wrong without it. */
const findingOf = (error: unknown) =>
  error instanceof Error && 'finding' in error ? `${error.name}: ${error.finding}` : String(error ?? null)

export function logDebug(message: string) {
  console.debug(message)
  sendLog(new DebugRecord({ message }))
}

const loggerTag = text.or('QuillmoreAppLogger')

class FailureRecord extends record('LogRecord', {
  tag: loggerTag,
  message: text,
  exception: text,
  stacktrace: list(map(text)).optional(),
  logLevel: tag('e'),
}) {}

class DebugRecord extends record('LogRecord', { tag: loggerTag, message: text, logLevel: tag('d') }) {}

function sendLog(entry: FailureRecord | DebugRecord) {
  // A log that can't be sent is no reason for another log.
  callChannel('log', 'logMethod', { logArgs: writeJson(entry) }).catch(error => console.error('logMethod', error))
}

/** The frames of this engine's stack text: "at Class.method (file:line:column)". A built file has few lines, but many columns. */
export const stackTraceElements = (stack: string) =>
  stack.split('\n').flatMap((frame): Record<string, string>[] => {
    const [, member, file, line, column] =
      frame.match(/^\s*at (?:(?:async |new )*(.+?) \()?(.+?)(?::(\d+))?(?::(\d+))?\)?$/) ?? []
    if (!file) return []
    const [first = '', ...rest] = (member ?? '<fn>').split('.')
    const place = { file, line: line ?? '0', column: column ?? '0' }
    return [rest.length > 0 ? { ...place, class: first, method: rest.join('.') } : { ...place, method: first }]
  })
