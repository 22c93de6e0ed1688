import { anything, readJson, writeJson } from '../records'
import type { HostPort } from './port'
import { goBackOnce } from './system-back'

/** The one connection to the host. Everything that the module needs from the outside goes through it. */
export function connect(hostPort: HostPort) {
  port = hostPort
  for (const call of pending.values()) call.fail(new HostCallError('replaced', 'The host was connected anew'))
  pending.clear()
  hostPort.onmessage = event => receive(event.data)
}

/** Calls the host and waits for its reply, however long that takes. */
export function callChannel(channel: string, method: string, argument: Record<string, string> | null) {
  return new Promise<unknown>((reply, fail) => {
    const id = ++lastId
    pending.set(id, { reply, fail })
    send({ id, channel: channelPrefix + channel, method, arguments: argument })
  })
}

/** Answers the host's calls into the module; one handler for each channel. */
export function answerCalls(channel: string, handler: (method: string, argument: unknown) => void) {
  callHandlers.set(channelPrefix + channel, handler)
}

/** Listens to one event channel of the host until the returned function is called. */
export function listenToEvents(channel: string, listener: EventListener) {
  eventListeners.set(channel, listener)
  send({ listen: channel })
  return () => {
    if (eventListeners.get(channel) !== listener) return
    eventListeners.delete(channel)
    send({ cancel: channel })
  }
}

export interface EventListener {
  event(text: string): void
  error(error: Error): void
  end(): void
}

/** A call that the host answered with an error. */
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
/** Begins anywhere: an answer that was meant for the module before it was loaded anew is none of ours. */
let lastId = Math.floor(Math.random() * 2 ** 30)
const pending = new Map<unknown, { reply: (result: unknown) => void; fail: (error: Error) => void }>()
const callHandlers = new Map<string, (method: string, argument: unknown) => void>()
const eventListeners = new Map<string, EventListener>()

const send = (message: object) => port?.postMessage(writeJson(message))

function receive(data: unknown) {
  const message = parse(data)
  const take = message && forms.find(form => form.matches(message))
  // What it holds may be secret, so only its keys are named.
  if (!take) console.warn('Ignored a message from the host:', message ? Object.keys(message) : typeof data)
  else take.run(message)
}

type Message = Readonly<Record<string, unknown>>

const forms: readonly { matches(message: Message): boolean; run(message: Message): void }[] = [
  { matches: message => message.back === true, run: goBackOnce },
  { matches: message => typeof message.method === 'string' && 'id' in message, run: answer },
  { matches: message => pending.has(message.id) && ('result' in message || isObject(message.error)), run: settle },
  { matches: message => typeof message.events === 'string' && isEvent(message), run: deliver },
]
const isEvent = ({ event, error, end }: Message) => typeof event === 'string' || isObject(error) || end === true

function settle({ id, result, error }: Message) {
  const call = pending.get(id)
  pending.delete(id)
  if (isObject(error)) call?.fail(errorOf(error))
  else call?.reply(result)
}

function answer({ id, channel, method, arguments: argument }: Message) {
  try {
    const handler = callHandlers.get(String(channel))
    if (!handler) throw new Error(`The module has no channel "${channel}"`)
    handler(String(method), argument)
    send({ id, result: null })
  } catch (error) {
    send({ id, error: { code: 'error', message: String(error) } })
  }
}

function deliver({ events, event, error }: Message) {
  const listener = eventListeners.get(String(events))
  if (!listener) return // it has just been cancelled
  if (isObject(error)) listener.error(errorOf(error))
  else if (typeof event === 'string') listener.event(event)
  else {
    eventListeners.delete(String(events)) // whatever follows the end is not heard
    listener.end()
  }
}

const errorOf = ({ code, message }: Message) => new HostCallError(String(code), String(message))

function parse(data: unknown): Message | undefined {
  try {
    const message: unknown = readJson(anything, String(data))
    return isObject(message) ? message : undefined
  } catch {
    return undefined
  }
}

const isObject = (value: unknown): value is Message =>
  typeof value === 'object' && value !== null && !Array.isArray(value)
