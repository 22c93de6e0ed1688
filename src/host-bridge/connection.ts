import { parseJson, stringifyJson, unknown } from '../records'
import type { HostPort } from './port'
import { handleSystemBack } from './system-back'

/** Connects to the host. Calls that are pending on an earlier connection are rejected. */
export function connect(hostPort: HostPort) {
  port = hostPort
  for (const call of pendingCalls.values()) call.reject(new HostCallError('replaced', 'The host has connected again'))
  pendingCalls.clear()
  hostPort.onmessage = event => receive(event.data)
}

/** Calls a method of the host. The call has no timeout. */
export function callChannel(channel: string, method: string, argument: Record<string, string> | null) {
  return new Promise<unknown>((resolve, reject) => {
    const id = ++lastId
    pendingCalls.set(id, { resolve, reject })
    send({ id, channel: channelPrefix + channel, method, arguments: argument })
  })
}

export function handleCalls(channel: string, handler: (method: string, argument: unknown) => void) {
  callHandlers.set(channelPrefix + channel, handler)
}

export function subscribeToEvents(channel: string, observer: EventObserver) {
  observers.set(channel, observer)
  send({ listen: channel })
  return () => {
    if (observers.get(channel) !== observer) return
    observers.delete(channel)
    send({ cancel: channel })
  }
}

export interface EventObserver {
  event(text: string): void
  error(error: Error): void
  end(): void
}

class HostCallError extends Error {
  override readonly name = 'HostCallError'
  constructor(
    readonly code: string,
    message: string,
  ) {
    super(message)
  }
}

const channelPrefix = 'com.zelto.payapp/'

let port: HostPort | undefined
/** Starts at a random number, so that late replies from before a page reload don't match new calls. */
let lastId = Math.floor(Math.random() * 2 ** 30)
const pendingCalls = new Map<unknown, { resolve: (result: unknown) => void; reject: (error: Error) => void }>()
const callHandlers = new Map<string, (method: string, argument: unknown) => void>()
const observers = new Map<string, EventObserver>()

const send = (message: object) => port?.postMessage(stringifyJson(message))

function receive(data: unknown) {
  const message = parse(data)
  const type = message && messageTypes.find(type => type.matches(message))
  // Only the keys are logged, because the values may be confidential.
  if (!type) console.warn('Ignored a message from the host:', message ? Object.keys(message) : typeof data)
  else type.handle(message)
}

type Message = Readonly<Record<string, unknown>>

const messageTypes: readonly { matches(message: Message): boolean; handle(message: Message): void }[] = [
  { matches: message => message.back === true, handle: handleSystemBack },
  { matches: message => typeof message.method === 'string' && 'id' in message, handle: handleCall },
  {
    matches: message => pendingCalls.has(message.id) && ('result' in message || isObject(message.error)),
    handle: handleReply,
  },
  { matches: message => typeof message.events === 'string' && isEvent(message), handle: handleEvent },
]
const isEvent = ({ event, error, end }: Message) => typeof event === 'string' || isObject(error) || end === true

function handleReply({ id, result, error }: Message) {
  const call = pendingCalls.get(id)
  pendingCalls.delete(id)
  if (isObject(error)) call?.reject(toError(error))
  else call?.resolve(result)
}

function handleCall({ id, channel, method, arguments: argument }: Message) {
  try {
    const handler = callHandlers.get(String(channel))
    if (!handler) throw new Error(`The module has no channel "${channel}"`)
    handler(String(method), argument)
    send({ id, result: null })
  } catch (error) {
    send({ id, error: { code: 'error', message: String(error) } })
  }
}

function handleEvent({ events, event, error }: Message) {
  const observer = observers.get(String(events))
  if (!observer) return // the observer has already unsubscribed
  if (isObject(error)) observer.error(toError(error))
  else if (typeof event === 'string') observer.event(event)
  else {
    observers.delete(String(events)) // later events of this subscription are ignored
    observer.end()
  }
}

const toError = ({ code, message }: Message) => new HostCallError(String(code), String(message))

function parse(data: unknown): Message | undefined {
  try {
    const message: unknown = parseJson(unknown, String(data))
    return isObject(message) ? message : undefined
  } catch {
    return undefined
  }
}

const isObject = (value: unknown): value is Message =>
  typeof value === 'object' && value !== null && !Array.isArray(value)
