import { type AnyRecord, parseJson, type Schema, stringifyJson } from '../records'
import { callChannel } from './connection'
import { logError } from './logger'

/** A method of the host. */
export interface HostCall<Argument, Reply> {
  readonly channel: keyof typeof logNames
  readonly method: string
  /** The argument is sent as JSON under this key: `{ alertArgs: '{"message":"Saved","alertType":"success"}' }`. */
  readonly argumentKey?: string
  readonly parseReply: (reply: unknown) => Reply
  /** Returns the value to use if the call fails. Without a fallback, the error is thrown. */
  readonly fallback?: (error: unknown) => Reply
  /** In milliseconds. Without a timeout, the call waits for its reply indefinitely. */
  readonly timeout?: number
  /** After a timeout, later calls of this method fail fast. */
  readonly circuitBreaker?: true
  /** Selects the values to log with an error. They must not be confidential. */
  readonly logArguments?: (argument: Argument) => Readonly<Record<string, unknown>>
}

export async function callHost<Argument extends AnyRecord | string | undefined, Reply>(
  call: HostCall<Argument, Reply>,
  argument: Argument,
): Promise<Reply> {
  try {
    const value = typeof argument === 'string' ? argument : argument && stringifyJson(argument)
    const reply = callChannel(call.channel, call.method, call.argumentKey ? { [call.argumentKey]: value ?? '' } : null)
    return call.parseReply(await applyTimeout(call, reply))
  } catch (error) {
    logError(logNames[call.channel], error, call.logArguments?.(argument))
    if (!call.fallback) throw error
    return call.fallback(error)
  }
}

function applyTimeout<T>({ method, timeout, circuitBreaker }: HostCall<never, unknown>, reply: Promise<T>) {
  if (!timeout) return reply
  return circuitBreaker ? withCircuitBreaker(method, timeout, reply) : withTimeout(timeout, reply)
}

export class TimeoutError extends Error {
  override readonly name = 'TimeoutError'
}

export function withTimeout<T>(milliseconds: number, promise: Promise<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    const cancel = startTimeout(milliseconds, () => reject(new TimeoutError(`Timed out after ${milliseconds} ms`)))
    promise.then(resolve, reject).finally(cancel)
  })
}

/** Like `withTimeout`, but after a timeout, later calls with the same key fail after 500 ms until the host replies again. */
export async function withCircuitBreaker<T>(key: string, milliseconds: number, reply: Promise<T>): Promise<T> {
  const closeCircuit = () => void openCircuits.delete(key)
  reply.then(closeCircuit, closeCircuit)
  try {
    return await withTimeout(openCircuits.has(key) ? 500 : milliseconds, reply)
  } catch (error) {
    if (error instanceof TimeoutError) openCircuits.add(key)
    throw error
  }
}
const openCircuits = new Set<string>()

/** Restores the full timeouts, because the host may be responsive again. */
export const resetCircuitBreakers = () => openCircuits.clear()

/** Like `setTimeout`, but returns a function that cancels the timer. If the device was asleep, waits another 5 seconds. */
export function startTimeout(milliseconds: number, onTimeout: () => void): () => void {
  const due = performance.now() + milliseconds
  let timer = setTimeout(() => {
    const hasSlept = performance.now() > due + 2000
    if (hasSlept) timer = setTimeout(onTimeout, 5000)
    else onTimeout()
  }, milliseconds)
  return () => clearTimeout(timer)
}

export const delay = (milliseconds: number) => new Promise<void>(resolve => setTimeout(resolve, milliseconds))

const logNames = {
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

export const ignoreReply = () => undefined
export const parseBoolean = (reply: unknown) => {
  if (typeof reply !== 'boolean' && reply !== null && reply !== undefined)
    throw new Error('The host returned no boolean')
  return reply === true
}
export const parseText = (errorMessage: string) => (reply: unknown) => {
  if (typeof reply !== 'string') throw new Error(errorMessage)
  return reply
}
export const parseJsonReply =
  <R extends Schema>(schema: R, errorMessage = 'The host returned no text') =>
  (reply: unknown) =>
    parseJson(schema, parseText(errorMessage)(reply))
