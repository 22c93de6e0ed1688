import { type AnyRecord, type Readable, readJson, writeJson } from '../records'
import { callChannel } from './connection'
import { logError } from './logger'

/** One call that the module can make: where it goes, what it takes, what comes back, and what a failure gives. */
export interface HostCall<Argument, Reply> {
  readonly channel: keyof typeof clientNames
  readonly method: string
  /** The one key of the argument map; its value is the argument's JSON text. */
  readonly key?: string
  readonly reply: (reply: unknown) => Reply
  /** What the caller gets when the call fails. Without it, the failure is raised again. */
  readonly fallback?: (error: unknown) => Reply
  /** Milliseconds after which a silent host counts as a failure. By default, the call waits for ever. */
  readonly patience?: number
  /** The host knows it by itself, and answers at once or not at all. */
  readonly isPrompt?: true
  /** What a log may say about the argument. Bodies, codes and pictures are left out. */
  readonly logged?: (argument: Argument) => Readonly<Record<string, unknown>>
}

export async function callHost<Argument extends AnyRecord | string | undefined, Reply>(
  call: HostCall<Argument, Reply>,
  argument: Argument,
): Promise<Reply> {
  try {
    const value = typeof argument === 'string' ? argument : argument && writeJson(argument)
    const reply = callChannel(call.channel, call.method, call.key ? { [call.key]: value ?? '' } : null)
    return call.reply(await inTime(call, reply))
  } catch (error) {
    logError(clientNames[call.channel], error, call.logged?.(argument))
    if (!call.fallback) throw error
    return call.fallback(error)
  }
}

function inTime<T>({ method, patience, isPrompt }: HostCall<never, unknown>, reply: Promise<T>) {
  if (!patience) return reply
  return isPrompt ? promptly(method, patience, reply) : within(patience, reply)
}

/** Nobody has answered in time. */
export class SilenceError extends Error {
  override readonly name = 'SilenceError'
}

/** Fails when a task takes longer. What comes later isn't heard. */
export function within<T>(milliseconds: number, task: Promise<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    const stop = timeLimit(milliseconds, () => reject(new SilenceError(`No answer within ${milliseconds} ms`)))
    task.then(resolve, reject).finally(stop)
  })
}

/**
 * The same for who answers at once or not at all. Who hasn't answered once isn't waited for again until the module is opened again, but
 * for the moment that one takes who has come round.
 */
export async function promptly<T>(who: string, milliseconds: number, answer: Promise<T>): Promise<T> {
  const hear = () => void silent.delete(who)
  answer.then(hear, hear)
  try {
    return await within(silent.has(who) ? 500 : milliseconds, answer)
  } catch (error) {
    if (error instanceof SilenceError) silent.add(who)
    throw error
  }
}
const silent = new Set<string>()

/** The module is opened again: whoever was silent is waited for again. */
export const forgetSilence = () => silent.clear()

/**
 * A time limit: runs after so long, unless the returned function is called before. After the phone's sleep it comes due before what has
 * arrived meanwhile is heard, so that gets a moment more.
 */
export function timeLimit(milliseconds: number, run: () => void): () => void {
  const due = performance.now() + milliseconds
  let timer = setTimeout(() => {
    const hasSlept = performance.now() > due + 2000
    if (hasSlept) timer = setTimeout(run, 5000)
    else run()
  }, milliseconds)
  return () => clearTimeout(timer)
}

export const after = (milliseconds: number) => new Promise<void>(resolve => setTimeout(resolve, milliseconds))

/** Under these names the logs know the channels. */
const clientNames = {
  router: 'RouterChannelClient',
  network: 'NetworkChannelClient',
  settings: 'SettingsChannelClient',
  device: 'DeviceChannelClient',
  notification: 'NotificationChannelClient',
  realtime: 'RealtimeChannelClient',
  i18n: 'I18nChannelClient',
  user: 'UserChannelClient',
  log: 'LogChannelClient',
}

export const nothing = () => undefined
export const yesOrNo = (reply: unknown) => {
  if (typeof reply !== 'boolean' && reply !== null && reply !== undefined) throw new Error('The host gave no boolean')
  return reply === true
}
export const plainText = (missing: string) => (reply: unknown) => {
  if (typeof reply !== 'string') throw new Error(missing)
  return reply
}
export const jsonOf =
  <R extends Readable>(readable: R, missing = 'The host gave no text') =>
  (reply: unknown) =>
    readJson(readable, plainText(missing)(reply))
