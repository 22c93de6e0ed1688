import type { Query, QueryClient } from '@tanstack/react-query'
import type { HostMessage } from '../../host-bridge/host-message'
import { onHostMessage } from '../../host-bridge/host-messages'
import { logError } from '../../host-bridge/logger'
import { userReturned } from '../../host-bridge/user-returned'
import { dataChanged } from '../mutations/data-changed'
import { createQueryClient } from '../query-client'
import type { Exit } from './exit'
import type { PageSession } from './load-page'
import type { OpenOptions, OpenPage, Transition } from './open-page'
import type { RefetchSource, Route, RouteParams } from './route'
import type { LastFocus } from './use-page-focus'

/**
 * A page that the host has opened, together with all pages that were opened from there. If the host opens another page while the user is in
 * the module, a new visit begins on top of the previous one. Visits don't affect each other: each has its own flow state, and pages can
 * only close pages of their own visit. When a visit ends, the user returns to the previous one.
 */
export class Visit {
  /** `name` is the name of the page that the host has opened. It changes if the host replaces that page. */
  constructor(public name: string) {}
}

/**
 * A page on the stack. It exists until it is closed, even while another page covers it. `open`, `close` and `leave` have no effect while
 * the page isn't visible, so late responses and double taps can't change the stack.
 */
export class Page {
  readonly id = ++lastId
  readonly route: Route
  readonly visit: Visit
  readonly openedAt = new Date()
  /** Caches the server data of this page. The cache isn't cleared on close, because the page stays visible during its exit transition. */
  readonly queryClient = createQueryClient()
  /** Resolves when the screen can be rendered, or has failed to load. Undefined for the placeholder, which loads when it is rendered. */
  loading?: Promise<void>
  /** The user, the country and the translations for this page. */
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

  /** A mutation on another page may have changed this page's data. The page that has run the mutation refetches by itself. */
  private refetchAfterMutation(page: Page) {
    const refetchType = page !== this && this.isCurrent ? 'active' : 'none'
    this.queryClient.invalidateQueries({ predicate: hasData, refetchType }, { cancelRefetch: false })
  }

  /** True while the user sees this page: it is open, and neither another page nor a screen of the host covers it. */
  get isCurrent() {
    return !this.closed && this.stack.isCurrent(this)
  }

  /** True while the page is open, but another page or a screen of the host covers it. */
  get isCovered() {
    return !this.closed && !this.isCurrent
  }

  /** True if another page has covered this one since it was opened. */
  wasHidden = false

  /**
   * Resolves as soon as the user sees this page, and never if it closes before. The caller can then act without disturbing another page.
   */
  untilVisible() {
    return this.waitUntil(() => this.isCurrent)
  }

  /** Resolves when another page or a screen of the host covers this page, or when it closes. */
  untilHidden() {
    return this.waitUntil(() => !this.isCurrent)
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

  /** If several visits contain the same page, only the page in the latest one receives messages of the host. */
  get receivesMessages() {
    return this.stack.isLatest(this)
  }

  /** Calls the route's handler for a message of the host. Invalid messages are logged and ignored. */
  handleMessage({ messageId, params }: HostMessage) {
    try {
      if (params) this.route.messageHandlers?.[messageId]?.(params, this)
    } catch (error) {
      logError(`Message ${messageId}`, error)
    }
  }

  /** Opens another page: `page.open('pockets/wall', { argument: pocket })`. The compiler checks the name and the argument. */
  readonly open: OpenPage = (name, ...[options]) => this.openNamed(name, options)

  /** Opens a page whose name is only known at runtime, such as a link from the backend. Unknown names open the placeholder. */
  openNamed(name: string, options: OpenOptions = {}) {
    if (this.isCurrent) this.stack.open(name, options, this.visit)
  }

  /** Closes the page and shows the one below. If there is none, the module returns to the host. */
  close(result?: unknown): unknown {
    return this.isCurrent ? this.stack.close(this, result) : undefined
  }

  /**
   * Ends the visit: closes all its pages and shows the previous visit. If there is none, `exitToHost` is called instead, and the pages stay
   * open. `notifyHost` is called only if the module stays visible.
   */
  leave(exitToHost: () => unknown, notifyHost?: () => unknown): unknown {
    return this.isCurrent ? this.stack.leave(this, exitToHost, notifyHost) : undefined
  }

  /** Removes the page from the stack without returning to the host, even if it is the last one. */
  remove() {
    this.stack.remove(this)
  }

  /** Runs the function only once for each page and key, even if effects run again. Used for analytics events and for mutations on open. */
  runOnce(key: string, run: () => void) {
    if (!this.closed) this.getOrCreate(key, run)
  }

  /** Returns the value that belongs to this page and the key, and creates it on the first call. */
  getOrCreate<T>(key: unknown, create: () => T): T {
    if (!this.values.has(key)) this.values.set(key, create())
    return this.values.get(key) as T // created under the same key
  }

  /** Registers a cleanup function, such as one that ends a subscription. Runs it immediately if the page has already closed. */
  onClose(cleanUp: () => void) {
    if (this.closed) cleanUp()
    else this.cleanups.push(cleanUp)
  }

  /** Called by the stack after it has removed the page. */
  dispose() {
    if (this.closed) return
    this.closed = true
    for (const cleanUp of this.cleanups.splice(0)) cleanUp()
  }

  /** Closes this page when the host opens a route that starts with this prefix. For flows that the host continues after a confirmation. */
  closeOnRoutePrefix?: string
  /** The element that `usePageFocus` focuses when the page becomes visible again. */
  lastFocus?: LastFocus
  /** Overrides the route's exit. Set by `useExitHandler` while a component is mounted. */
  exit?: Exit
  closed = false
  private readonly values = new Map<unknown, unknown>()
  private readonly cleanups: (() => void)[] = []
}

/**
 * Invalidates the queries. `invalidateQueries` doesn't restart a query that is inactive or loads for the first time. Its response may
 * already be outdated, so it is fetched again afterwards.
 */
function refetchQueries(queryClient: QueryClient, predicate?: (query: Query) => boolean) {
  for (const query of queryClient.getQueryCache().findAll({ fetchStatus: 'fetching' })) {
    if (query.isActive() && query.state.data !== undefined) continue
    const fetchAgain = () =>
      queryClient.invalidateQueries({ queryKey: query.queryKey, exact: true, predicate }, { cancelRefetch: false })
    query.promise?.then(fetchAgain, fetchAgain)
  }
  queryClient.invalidateQueries({ predicate })
}

/**
 * Excludes failed queries from automatic refetches, which could otherwise repeat the same timeout. Their error views have a retry button.
 */
const hasData = ({ state }: Query) => state.data !== undefined

interface PageOptions extends Pick<OpenOptions, 'onResult'> {
  readonly name: string
  /** The name in the route table, such as "home/:contract_code". Used in logs, because `name` may contain confidential values. */
  readonly routeName: string
  readonly route: Route
  readonly params: RouteParams
  readonly visit: Visit
  readonly transition: Transition
}

/** The functions of the navigator that a page needs. */
export interface PageStack {
  isCurrent(page: Page): boolean
  /** True if no later visit contains the same route. */
  isLatest(page: Page): boolean
  /** Notifies the listener when another page may have become visible. */
  onChange(listener: () => void): () => void
  open(name: string, options: OpenOptions, visit: Visit): void
  close(page: Page, result?: unknown): unknown
  leave(page: Page, exitToHost: () => unknown, notifyHost?: () => unknown): unknown
  remove(page: Page): void
}

let lastId = 0
