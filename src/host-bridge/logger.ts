import { list, map, record, tag, text, textOf } from '../records'
import { callChannel } from './connection'

/** A failure, with what is needed to find it. Never a secret: say what a value is, not what it holds. */
export function logError(subject: string, error: unknown, args?: Readonly<Record<string, unknown>>) {
  console.error(subject, ...[error, args].filter(part => part !== undefined))
  sendLog(
    new FailureRecord({
      message: `Message: ${subject}\nArguments: ${textOf(args)}`,
      exception: String(error ?? null),
      stacktrace: error instanceof Error ? stackTraceElements(error.stack ?? '') : undefined,
    }),
  )
}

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
  callChannel('log', 'logMethod', { logArgs: JSON.stringify(entry) }).catch(error => console.error('logMethod', error))
}

/** The frames of this engine's stack text: "at Class.method (file:line:column)". */
export const stackTraceElements = (stack: string) =>
  stack.split('\n').flatMap((frame): Record<string, string>[] => {
    const [, member, file, line] =
      frame.match(/^\s*at (?:(?:async |new )*(.+?) \()?(.+?)(?::(\d+))?(?::\d+)?\)?$/) ?? []
    if (!file) return []
    const [first = '', ...rest] = (member ?? '<fn>').split('.')
    const place = { file, line: line ?? '0' }
    return [rest.length > 0 ? { ...place, class: first, method: rest.join('.') } : { ...place, method: first }]
  })
