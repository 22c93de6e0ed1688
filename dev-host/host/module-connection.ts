import type { HostPort } from '../../src/host-bridge/port'

/** Exchanges JSON messages with the module, and matches each reply to its call. */
export class ModuleConnection {
  private readonly pendingCalls = new Map<unknown, (reply: Reply) => void>()
  private lastId = 0

  constructor(
    private readonly port: HostPort,
    private readonly host: ConnectedHost,
  ) {
    port.onmessage = event => this.receive(event.data)
  }

  close() {
    this.port.onmessage = null
  }

  send(message: object) {
    this.port.postMessage(JSON.stringify(message))
  }

  /** Calls a method of the module, and resolves to its reply. */
  call(method: string, argument: object): Promise<Reply> {
    const id = `h${++this.lastId}`
    return new Promise(resolve => {
      this.pendingCalls.set(id, resolve)
      this.send({ id, channel: `${channelPrefix}router`, method, arguments: JSON.stringify(argument) })
    })
  }

  private receive(data: unknown) {
    const message = parse(data)
    const resolve = message && this.pendingCalls.get(message.id)
    if (typeof message?.method === 'string') void this.handleCall(message, message.method)
    else if (typeof message?.listen === 'string') this.host.listen(message.listen)
    else if (typeof message?.cancel === 'string') this.host.cancel(message.cancel)
    else if (resolve) {
      this.pendingCalls.delete(message.id)
      resolve('error' in message ? { error: message.error } : { result: message.result })
    } else this.host.onInvalidMessage(data)
  }

  private async handleCall({ id, channel, arguments: argument }: Message, method: string) {
    const reply = await this.host.handleCall(String(channel).replace(channelPrefix, ''), method, argument)
    this.send({ id, ...reply })
  }
}

interface ConnectedHost {
  handleCall(channel: string, method: string, argument: unknown): Promise<Reply>
  listen(channel: string): void
  cancel(channel: string): void
  onInvalidMessage(data: unknown): void
}

export type Reply = { readonly result: unknown } | { readonly error: unknown }
type Message = Readonly<Record<string, unknown>>

const channelPrefix = 'com.zelto.payapp/'

function parse(data: unknown): Message | undefined {
  try {
    const message: unknown = JSON.parse(String(data))
    return typeof message === 'object' && message !== null ? (message as Message) : undefined // unknown keys are undefined
  } catch {
    return undefined
  }
}

/** Returns two connected ports, like a `MessageChannel`, for a host and a module in the same document. */
export function createPortPair(): readonly [HostPort, HostPort] {
  const createPort = (otherPort: () => HostPort): HostPort => ({
    postMessage: message =>
      queueMicrotask(() => otherPort().onmessage?.(new MessageEvent('message', { data: message }))),
    onmessage: null,
  })
  const host: HostPort = createPort(() => module)
  const module: HostPort = createPort(() => host)
  return [host, module]
}
