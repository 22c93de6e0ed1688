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
 * Simulates the super-app, without a UI of its own: the development page renders its state as a phone. Browser tests create a host with
 * `openModule`:
 *
 *     const host = await openModule({ country: 'CO', route: 'notifications/settings' })
 *     host.failNext('preferences/user', 'Try later')
 *     …
 *     await expect.poll(() => host.alerts).toEqual([{ message: 'Try later', alertType: 'error' }])
 */
export class DevelopmentHost {
  settings: HostSettings
  /** The route that the super-app has opened in the module. Undefined while the module is hidden. */
  currentRoute?: OpenedRoute
  /** The route at the bottom of the stack. */
  firstRoute = ''
  /** True when the module has started and can open routes. */
  isReady = false

  readonly journal = new Journal(() => this.notifyListeners())
  readonly screen = new PhoneScreen(this)
  readonly streams = new Streams(this)
  readonly backend = new Backend(this)

  constructor(settings: Partial<HostSettings> = {}) {
    this.settings = { ...defaultSettings, ...settings }
  }

  /** Connects to a module, and disconnects the previous one. The data of the mock backend is kept. */
  connect(port: HostPort) {
    this.module?.close()
    this.module = new ModuleConnection(port, {
      handleCall: (channel, method, argument) => this.handleCall(channel, method, argument),
      listen: channel => this.streams.listen(channel),
      cancel: channel => this.streams.cancel(channel),
      onInvalidMessage: data => this.journal.warn('The module has sent an invalid message', data),
    })
    this.isReady = false
    this.currentRoute = undefined
    this.streams.close()
    this.screen.clear()
    this.notifyListeners()
  }

  /** Connects to a module that runs in the same document, such as in a test. Returns the port for the module. */
  openPort(): HostPort {
    const [host, module] = createPortPair()
    this.connect(host)
    return module
  }

  /** Asks the module to open a route, and resolves to the module's reply. */
  navigateTo(path: string, { replace = false, clearStack = false, args }: RouteOptions = {}) {
    return this.callModule('navigateToMethod', { path, replace, clearStack, args })
  }

  /** Sends a message to the pages of the module. If `params` is an object, it is converted to JSON. */
  pushMessage(messageId: string, params?: string | object) {
    return this.callModule('platformCustomMessageMethod', {
      messageId,
      params: typeof params === 'object' ? JSON.stringify(params) : params,
    })
  }

  /** Simulates the system back button or back gesture. */
  back() {
    if (this.screen.goBack() || this.isModuleHidden) return
    this.journal.add({ from: 'host', name: 'back' })
    this.module?.send({ back: true })
  }

  /** Opens a route of the module, on top of the open pages if `keepStack` is true. The new page can request `argument` with a message. */
  open(route: string, argument?: string | object, { keepStack = false } = {}) {
    this.currentRoute = { route, argument, keepStack }
    if (!keepStack) this.firstRoute = route
    this.notifyListeners()
    return this.navigateTo(route, { clearStack: !keepStack })
  }

  /** Shows the super-app's own home page instead of the module. */
  hideModule() {
    this.currentRoute = undefined
    this.notifyListeners()
  }

  /** True if the user has left the module and sees the super-app's own home page. */
  get isModuleHidden() {
    return this.isReady && !this.currentRoute
  }

  /** Opens the route from the settings, by default the home page of the module. */
  handleModuleReady() {
    this.isReady = true
    void this.open(this.settings.route ?? startRoute(this.settings.country))
  }

  changeSettings(settings: Partial<HostSettings>) {
    this.settings = { ...this.settings, ...settings }
    this.notifyListeners()
  }

  /** Returns the data of a feature in the mock backend. Tests can read and change it. */
  data<Data extends object>(feature: Feature<Data>): Data {
    return this.backend.dataOf(feature)
  }

  /**
   * Makes the next matching call from the module fail. `target` is a method, a message ID or a part of a request's path. By default, any
   * call matches, except logs and analytics events.
   */
  failNext(target?: string, message = 'Failure simulated by the development host') {
    this.plannedReplies.add({ target, failure: message })
  }

  /** Executes the next matching call, but replies with a timeout error, as if the response was lost. */
  loseNext(target: string) {
    this.plannedReplies.add({ target, failure: 'timeout', isReplyLost: true })
  }

  /** Replies to the next matching call with `reply`, which may be invalid or a promise. */
  replyNext(target: string, reply: unknown) {
    this.plannedReplies.add({ target, reply })
  }

  /** Delays the next matching call until the test calls the returned function. With `failure`, the call then fails with this message. */
  holdNext(target?: string, failure?: string): () => void {
    let release = () => {}
    const released = new Promise<void>(resolve => {
      release = resolve
    })
    this.plannedReplies.add({ target, released, failure })
    return release
  }

  // What the module has sent so far: requests to the backend, messages, analytics events, logs and alerts.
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

  /** Calls `listener` after every change of the host's state. Returns a function that removes the listener. */
  onChange(listener: () => void) {
    this.listeners.add(listener)
    return () => void this.listeners.delete(listener)
  }

  notifyListeners() {
    for (const listener of this.listeners) listener()
  }

  /** Sends an event of a realtime channel to the module, or reports that the channel has failed or ended. */
  sendEvent(channel: string, content: { event: string } | { error: object } | { end: true }) {
    this.journal.add({ from: 'host', name: 'stream', subject: channel, argument: content })
    this.module?.send({ events: channel, ...content })
  }

  private module: ModuleConnection | undefined
  private readonly plannedReplies = new PlannedReplies()
  private readonly listeners = new Set<() => void>()

  private async callModule(method: string, argument: object): Promise<Reply> {
    const call = this.journal.add({ from: 'host', name: method, argument })
    const reply = (await this.module?.call(method, argument)) ?? { error: 'No module is connected' }
    this.journal.addReply(call, reply)
    return reply
  }

  private async handleCall(channel: string, method: string, argument: unknown): Promise<Reply> {
    const call = this.journal.add({ from: 'module', name: method, argument: unwrapArgument(argument) })
    const reply = await this.replyTo(call, channel, argument)
    if (this.settings.delay > 0) await delay(this.settings.delay)
    this.journal.addReply(call, reply)
    return reply
  }

  private async replyTo(call: JournalEntry, channel: string, argument: unknown): Promise<Reply> {
    try {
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
  readonly keepStack: boolean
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

/** Returns `{ message: 'Saved' }` for `{ alertArgs: '{"message":"Saved"}' }`. */
function unwrapArgument(argument: unknown): unknown {
  const [content] = Object.values(argument ?? {})
  try {
    return JSON.parse(content)
  } catch {
    return content
  }
}
