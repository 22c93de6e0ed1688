import type { Query, QueryClient } from '@tanstack/react-query'
import type { Translations } from '../../copies/host-translations'
import type { Country } from '../../host-bridge/country'
import type { HostMessage } from '../../host-bridge/host-message'
import { type HostExit, onHostMessage, returnToHost, sendToHost } from '../../host-bridge/host-messages'
import type { HostUser } from '../../host-bridge/host-user'
import { logError } from '../../host-bridge/logger'
import { track } from '../../host-bridge/tracking'
import { userReturned } from '../../host-bridge/user-returned'
import { copyPlaceholderData } from '../placeholder-data'
import { createQueryClient } from '../query-client'
import { dataChanged } from './data-changed'
import type { LastFocus } from './last-focus'
import type { OpenOptions, OpenPage, Transition } from './open-page'
import type { RefetchSource, Route, RouteParams } from './route'

/**
 * A page that the host has opened, and all pages that were opened from there. Each visit has its own flow state, and a page can only
 * close pages of its own visit.
 */
export class Visit {
  /** `name` is the name of the page that the host has opened. */
  constructor(public name: string) {}
}

/**
 * A page on the navigation stack. `open`, `close` and `endVisit` only work while the page is visible, so that a late response or a double tap
 * can't navigate.
 */
export class Page {
  readonly id = ++lastId
  readonly route: Route
  readonly visit: Visit
  readonly openedAt = new Date()
  /** Caches the server data of this page. */
  readonly queryClient = createQueryClient()
  /** Resolves when the page has loaded or has failed to load. */
  loading?: Promise<void>
  session?: Promise<PageSession>

  constructor(
    readonly options: PageOptions,
    private readonly stack: PageStack,
  ) {
    this.route = options.route
    this.visit = options.visit
    for (const source of this.route.refetchOn ?? []) this.refetchOn(source)
    this.route.flow?.get(this)
    if (this.route.messageHandlers)
      this.onClose(onHostMessage(message => this.receivesMessages && this.handleMessage(message)))
    this.route.onOpen?.(this)
  }

  /** Refetches the page's data after each message of the host with this id, or after each event of this emitter. */
  refetchOn(source: RefetchSource) {
    this.onClose(
      typeof source === 'string'
        ? onHostMessage(({ messageId }) => messageId === source && refetchQueries(this.queryClient))
        : source.subscribe(() => refetchQueries(this.queryClient, hasData)),
    )
    if (source === userReturned) this.onClose(dataChanged.subscribe(page => this.refetchAfterMutation(page)))
  }

  /** Marks this page's data as stale after a mutation. If the mutation ran on another page, visible data is refetched immediately. */
  private refetchAfterMutation(mutatingPage: Page) {
    const refetchType = mutatingPage !== this && this.isVisible ? 'active' : 'none'
    this.queryClient.invalidateQueries({ predicate: hasData, refetchType }, { cancelRefetch: false })
  }

  /**
   * True if this page is on top of the stack, and the user hasn't returned to the host. Stays true while the module shows a native
   * screen, such as the checkout or the share sheet.
   */
  get isVisible() {
    return !this.closed && this.stack.isVisible(this)
  }

  /** True if the page is open but not visible. */
  get isCovered() {
    return !this.closed && !this.isVisible
  }

  /** True if another page has ever covered this one. */
  wasHidden = false

  /** Resolves as soon as the user sees this page. Never resolves if the page closes first. */
  untilVisible() {
    return this.waitUntil(() => this.isVisible)
  }

  /** Like `untilVisible`, but also resolves if the page closes first. */
  async untilVisibleOrClosed() {
    await Promise.race([this.untilVisible(), new Promise<void>(resolve => this.onClose(resolve))])
  }

  /** Resolves when all pages of this visit have closed, or when the user has returned to the host. */
  untilVisitEnds() {
    return new Promise<void>(resolve => {
      const check = () => {
        if (this.stack.isInOpenVisit(this)) return
        unsubscribe()
        resolve()
      }
      const unsubscribe = this.stack.onChange(check)
      check()
    })
  }

  /** Resolves when the page is closed or covered. */
  untilHidden() {
    return this.waitUntil(() => !this.isVisible)
  }

  private waitUntil(condition: () => boolean) {
    return new Promise<void>(resolve => {
      const check = () => {
        const isFulfilled = condition()
        if (isFulfilled) resolve()
        if (isFulfilled || this.closed) unsubscribe()
      }
      const unsubscribe = this.stack.onChange(check)
      check()
    })
  }

  /** False if the host has opened the same route again. Its messages are then for the newer page. */
  get receivesMessages() {
    return this.stack.isInLatestVisit(this)
  }

  /** Calls the handler that the page's route declares for this message. Errors are logged, because the message may be invalid. */
  handleMessage({ messageId, params }: HostMessage) {
    try {
      if (params) this.route.messageHandlers?.[messageId]?.(params, this)
    } catch (error) {
      logError(`Message ${messageId}`, error)
    }
  }

  /** Opens another page: `page.open('pockets/wall', { argument: pocket })`. The compiler checks the name and the argument. */
  readonly open: OpenPage = (name, ...[options]) => this.openNamed(name, options)

  /** Opens a page whose name is only known at runtime, such as a link from the backend. */
  openNamed(name: string, options: OpenOptions = {}) {
    if (this.isVisible) this.stack.open(name, options, this.visit)
  }

  /** Closes the page and shows the one below. If there is none, returns to the host. */
  close(result?: unknown): unknown {
    return this.isVisible ? this.stack.close(this, result) : undefined
  }

  /** Closes all pages of this visit, and shows the previous one. If there is none, returns to the host. */
  endVisit({ event, staysActive, alwaysSend = staysActive, removePage, ...hostExit }: VisitEnd = {}): unknown {
    if (!this.isVisible) return
    if (event) track(...event)
    const { message, params } = hostExit
    const isOtherVisitOpen = this.stack.closeVisit(this)
    if (isOtherVisitOpen || staysActive) return alwaysSend && message ? sendToHost(message, params) : undefined
    if (removePage) this.remove()
    return returnToHost(hostExit)
  }

  /** Leaves the page as its route declares. Called by error views, and by buttons such as "Done". */
  exit(): unknown {
    if (!this.isVisible) return
    return this.route.exit ? this.route.exit(this) : this.close()
  }

  /** Does the same as the back button. */
  goBack(): unknown {
    const { backHandler } = this
    return this.isVisible && backHandler !== 'disabled' ? backHandler(this) : undefined
  }

  /** What the back button does. By default, it leaves the page as its route declares. */
  get backHandler(): BackHandler {
    const latestKey = Math.max(...this.backHandlers.keys())
    return this.backHandlers.get(latestKey) ?? this.route.back ?? (() => this.exit())
  }
  /** The handlers of mounted components, set by `useBackHandler`. The keys increase with each component. */
  readonly backHandlers = new Map<number, BackHandler>()

  /** Removes the page from the stack without returning to the host, even if it is the last one. */
  remove() {
    this.stack.remove(this)
  }

  /** Runs the function once for each key, even if the calling effect runs again. Used for analytics events and for mutations. */
  runOnce(key: string, run: () => void) {
    if (this.closed || this.finishedKeys.has(key)) return
    run()
    this.finishedKeys.add(key)
  }

  /** Returns the value that is stored under the key. The first call creates it. */
  getOrCreate<T>(key: unknown, create: () => T): T {
    if (!this.values.has(key)) this.values.set(key, create())
    return this.values.get(key) as T // created under the same key
  }

  /** Registers a cleanup function, such as one that ends a subscription. Runs it immediately if the page has already closed. */
  onClose(cleanUp: () => void) {
    if (this.closed) cleanUp()
    else this.cleanups.push(cleanUp)
  }

  /** Runs the cleanup functions. Only the navigator calls this method. */
  dispose({ byHost = false } = {}) {
    if (this.closed) return
    this.closed = true
    this.closedByHost = byHost
    for (const cleanUp of this.cleanups.splice(0)) cleanUp()
  }

  /** Shows the data of a replaced page until this page has loaded its own, and restores the scroll position. */
  continueFrom(replaced: Page) {
    copyPlaceholderData(replaced.queryClient, this.queryClient)
    this.scrollTop = replaced.scrollTop
  }

  /** Closes this page when the host opens a route with this prefix. */
  closeOnRoutePrefix?: string
  /** The scroll position of the latest `Screen`. */
  scrollTop = 0
  /** The element that receives the keyboard focus when the page becomes visible again. */
  lastFocus?: LastFocus
  closed = false
  /** True if the page has closed because the host has opened another one while the user was in the module. */
  closedByHost = false
  /** The keys of `runOnce`. */
  private readonly finishedKeys = new Set<string>()
  /** The values of `getOrCreate`. */
  private readonly values = new Map<unknown, unknown>()
  private readonly cleanups: (() => void)[] = []
}

/** Refetches the queries of a page. Running requests may return outdated data, so their queries are invalidated again afterwards. */
function refetchQueries(queryClient: QueryClient, predicate?: (query: Query) => boolean) {
  for (const query of queryClient.getQueryCache().findAll({ fetchStatus: 'fetching' })) {
    if (query.isActive() && query.state.data !== undefined) continue
    const invalidateAgain = () =>
      queryClient.invalidateQueries({ queryKey: query.queryKey, exact: true, predicate }, { cancelRefetch: false })
    query.promise?.then(invalidateAgain, invalidateAgain)
  }
  queryClient.invalidateQueries({ predicate })
}

/** Excludes failed queries from automatic refetches. Their error views have a retry button. */
const hasData = ({ state }: Query) => state.data !== undefined

/** The user, the country and the texts, which are loaded before a page is rendered. */
export interface PageSession {
  readonly user: HostUser | undefined
  readonly country: Country
  readonly texts: Translations
  /** Resolves when the data from the route's `prefetch` has loaded. */
  readonly prefetched?: Promise<unknown>
}

interface PageOptions extends Pick<OpenOptions, 'onResult'> {
  readonly name: string
  /** The name that the route declares, such as "home/:contract_code". Used in logs, because `name` may contain confidential values. */
  readonly routeName: string
  readonly route: Route
  readonly params: RouteParams
  readonly visit: Visit
  readonly transition: Transition
}

/** A function that leaves a page, for example by closing it. */
export type Exit = (page: Page) => unknown
/** What the back button does. 'disabled' ignores it, for example while a payment is running. */
export type BackHandler = Exit | 'disabled'

/** What happens when a visit ends. `HostExit` only applies if no other visit is open. */
export interface VisitEnd extends HostExit {
  /** The name and parameters of an analytics event. */
  readonly event?: Parameters<typeof track>
  /** Sends `message` even if another visit is open, because the host expects the result. */
  readonly alwaysSend?: boolean
  /** Only sends `message`. The module remains active, because the host may open another page on top of this one. */
  readonly staysActive?: boolean
  /** Removes the page, so that it isn't visible when the user comes back. */
  readonly removePage?: boolean
}

/** The functions with which a page reads and changes the navigation stack. */
export interface PageStack {
  isVisible(page: Page): boolean
  isInLatestVisit(page: Page): boolean
  /** False if all pages of the page's visit have closed, or the user has returned to the host. */
  isInOpenVisit(page: Page): boolean
  /** Calls the listener when `isVisible` may have changed. Returns a function that unsubscribes. */
  onChange(listener: () => void): () => void
  open(name: string, options: OpenOptions, visit: Visit): void
  close(page: Page, result?: unknown): unknown
  /** Closes all pages of the page's visit. Returns false if no other visit is open. */
  closeVisit(page: Page): boolean
  remove(page: Page): void
}

let lastId = 0
