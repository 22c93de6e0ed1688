import type { HostPort } from '../../src/host-bridge/port'

/** Speaks with one module over its port, in JSON texts. */
export class ModuleConnection {
  private readonly pending = new Map<unknown, (handleCall: Reply) => void>()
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

  /** Calls into the module. The answer says whether the module took it. */
  call(method: string, argument: object): Promise<Reply> {
    const id = `h${++this.lastId}`
    return new Promise(resolve => {
      this.pending.set(id, resolve)
      this.send({ id, channel: `${channelPrefix}router`, method, arguments: JSON.stringify(argument) })
    })
  }

  private receive(data: unknown) {
    const message = parse(data)
    const answered = message && this.pending.get(message.id)
    if (typeof message?.method === 'string') void this.answer(message, message.method)
    else if (typeof message?.listen === 'string') this.host.listen(message.listen)
    else if (typeof message?.cancel === 'string') this.host.cancel(message.cancel)
    else if (answered) {
      this.pending.delete(message.id)
      answered('error' in message ? { error: message.error } : { result: message.result })
    } else this.host.onInvalidMessage(data)
  }

  private async answer({ id, channel, arguments: argument }: Message, method: string) {
    const answer = await this.host.handleCall(String(channel).replace(channelPrefix, ''), method, argument)
    this.send({ id, ...answer })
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
    return typeof message === 'object' && message !== null ? (message as Message) : undefined // any keys may be read
  } catch {
    return undefined
  }
}

/** Two ends of a connection within one page. What goes in at one comes out at the other, a moment later. */
export function createPortPair(): readonly [HostPort, HostPort] {
  const end = (other: () => HostPort): HostPort => ({
    postMessage: text => queueMicrotask(() => other().onmessage?.(new MessageEvent('message', { data: text }))),
    onmessage: null,
  })
  const host: HostPort = end(() => module)
  const module: HostPort = end(() => host)
  return [host, module]
}
