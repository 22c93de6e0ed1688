import { delay } from '../../src/host-bridge/call-host'
import type { HostPort } from '../../src/host-bridge/port'
import { Backend, type SentRequest } from '../backend/backend'
import type { Feature } from '../backend/feature'
import { handleCall, type SentAlert } from './host-calls'
import type { SentMessage } from './host-messages'
import { Journal, type JournalEntry } from './journal'
import { createPortPair, ModuleConnection, type Reply } from './module-connection'
import { PhoneScreen } from './phone-screen'
import { PlannedReplies } from './planned-replies'
import { defaultSettings, type HostSettings, startRoute } from './settings'
import { Streams } from './streams'

/**
 * Plays the super-app for the module, all in code. The development page draws it around a phone; browser tests get the
 * same host from `openModule`:
 *
 *     const host = await openModule({ country: 'CO', route: 'notifications/settings' })
 *     host.failNext('preferences/user', 'Try later')
 *     …
 *     await expect.poll(() => host.alerts).toEqual([{ message: 'Try later', alertType: 'error' }])
 */
export class DevelopmentHost {
  settings: HostSettings
  /** What the super-app has opened in the module last. Without it, it shows itself. */
  part?: OpenedRoute
  /** The module has said that it can open routes. */
  isReady = false

  readonly journal = new Journal(() => this.changed())
  readonly screen = new PhoneScreen(this)
  readonly streams = new Streams(this)
  readonly backend = new Backend(this)

  constructor(settings: Partial<HostSettings> = {}) {
    this.settings = { ...defaultSettings, ...settings }
  }

  /** Speaks with the module at this port from now on. The backend keeps what an earlier one has changed. */
  connect(port: HostPort) {
    this.module?.close()
    this.module = new ModuleConnection(port, {
      handleCall: (channel, method, argument) => this.handleCall(channel, method, argument),
      listen: channel => this.streams.listen(channel),
      cancel: channel => this.streams.cancel(channel),
      onInvalidMessage: data => this.journal.warn('The module sent a message of no known form', data),
    })
    this.isReady = false
    this.part = undefined
    this.streams.close()
    this.screen.clear()
    this.changed()
  }

  /** The port for a module in the same page. */
  openPort(): HostPort {
    const [host, module] = createPortPair()
    this.connect(host)
    return module
  }

  /** Asks the module to open a route. Like all calls into the module, gives its answer and never raises. */
  navigateTo(path: string, { replace = false, clearStack = false, args }: RouteOptions = {}) {
    return this.callModule('navigateToMethod', { path, replace, clearStack, args })
  }

  /** Pushes a message to the module's screens. `params` is a text, or a record that is sent as its JSON text. */
  pushMessage(messageId: string, params?: string | object) {
    return this.callModule('platformCustomMessageMethod', {
      messageId,
      params: typeof params === 'object' ? JSON.stringify(params) : params,
    })
  }

  /** The system's back, button or gesture. */
  back() {
    if (this.screen.goBack() || this.isAway) return
    this.journal.add({ from: 'host', name: 'back' })
    this.module?.send({ back: true })
  }

  /** Opens a part of the module, which can ask for the argument: alone, or above the part that wants it. */
  open(route: string, argument?: string | object, { isAbove = false } = {}) {
    this.part = { route, argument, isAbove }
    this.changed()
    return this.navigateTo(route, { clearStack: !isAbove })
  }

  /** The super-app shows itself again. */
  leave() {
    this.part = undefined
    this.changed()
  }

  /** The module has been left. */
  get isAway() {
    return this.isReady && !this.part
  }

  /** The module can open routes: the first one is the setting's, else the country's pay home. */
  start() {
    this.isReady = true
    void this.open(this.settings.route ?? startRoute(this.settings.country))
  }

  change(settings: Partial<HostSettings>) {
    this.settings = { ...this.settings, ...settings }
    this.changed()
  }

  /** What this host's backend holds for a feature, to look at or to change. */
  data<Data extends object>(feature: Feature<Data>): Data {
    return this.backend.dataOf(feature)
  }

  /**
   * The next such call fails. `what` is a method, a message id or a part of a backend path; without it, any call but logs
   * and events. A message or a backend request is refused in its reply, a method fails as a call.
   */
  failNext(what?: string, message = 'The development host was asked to fail') {
    this.plannedReplies.add({ target: what, failure: message })
  }

  /** The next such call is carried out, and its answer gets lost. */
  loseNext(what: string) {
    this.plannedReplies.add({ target: what, failure: 'timeout', isReplyLost: true })
  }

  /** The next such call gets exactly this reply, well-formed or not. */
  replyNext(what: string, reply: unknown) {
    this.plannedReplies.add({ target: what, reply })
  }

  /** The next such call waits for its answer, or for that failure, until the returned function is called. */
  holdNext(what?: string, failure?: string): () => void {
    let release = () => {}
    const until = new Promise<void>(resolve => {
      release = resolve
    })
    this.plannedReplies.add({ target: what, released: until, failure })
    return release
  }

  // What the module has sent, in its own words.
  get requests() {
    return this.journal.argumentsOf<SentRequest>('makeRequestMethod')
  }
  get messages() {
    return this.journal.argumentsOf<SentMessage>('customMessageMethod')
  }
  get events() {
    return this.journal.argumentsOf<SentEvent>('eventMethod')
  }
  get logs() {
    return this.journal.argumentsOf<SentLog>('logMethod')
  }
  get alerts() {
    return this.journal.argumentsOf<SentAlert>('showAlertMethod')
  }

  /** Runs after every change of what the host shows or has heard, until the returned function is called. */
  onChange(listener: () => void) {
    this.listeners.add(listener)
    return () => void this.listeners.delete(listener)
  }

  changed() {
    for (const listener of this.listeners) listener()
  }

  /** Sends an event, an error or the end of a channel that the module listens to. */
  sendEvent(channel: string, content: { event: string } | { error: object } | { end: true }) {
    this.journal.add({ from: 'host', name: 'stream', subject: channel, argument: content })
    this.module?.send({ events: channel, ...content })
  }

  private module: ModuleConnection | undefined
  private readonly plannedReplies = new PlannedReplies()
  private readonly listeners = new Set<() => void>()

  private async callModule(method: string, argument: object): Promise<Reply> {
    const call = this.journal.add({ from: 'host', name: method, argument })
    const answer = (await this.module?.call(method, argument)) ?? { error: 'No module is connected' }
    this.journal.addReply(call, answer)
    return answer
  }

  private async handleCall(channel: string, method: string, argument: unknown): Promise<Reply> {
    const call = this.journal.add({ from: 'module', name: method, argument: parseContent(argument) })
    const answer = await this.replyTo(call, channel, argument)
    this.journal.addReply(call, answer)
    return answer
  }

  private async replyTo(call: JournalEntry, channel: string, argument: unknown): Promise<Reply> {
    try {
      if (this.settings.delay > 0) await delay(this.settings.delay)
      return await this.plannedReplies.replyTo(call, async () => ({
        result: (await handleCall(this, channel, call.name, argument)) ?? null,
      }))
    } catch (error) {
      return { error: { code: 'error', message: error instanceof Error ? error.message : String(error) } }
    }
  }
}

interface OpenedRoute {
  readonly route: string
  readonly argument?: string | object
  readonly isAbove: boolean
}

interface RouteOptions {
  readonly replace?: boolean
  readonly clearStack?: boolean
  readonly args?: string
}

interface SentEvent {
  readonly event: string
  readonly params: Readonly<Record<string, string>> | null
}

interface SentLog {
  readonly message: string
  readonly exception?: string
  readonly logLevel: 'd' | 'e'
}

/** The one value of a call's argument, read where it is JSON. */
function parseContent(argument: unknown): unknown {
  const [content] = Object.values(argument ?? {})
  try {
    return JSON.parse(content)
  } catch {
    return content
  }
}
