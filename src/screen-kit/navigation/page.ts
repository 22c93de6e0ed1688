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

/** What the host has opened at one time, and all that leads on from there. */
export class Visit {
  /** Of the page that the host has opened in it last. */
  constructor(public name: string) {}
}

/**
 * One page on the stack. It lives as long as it stands there, covered or not; effects live only while it is seen. What it
 * opens and closes goes through it, so that a late answer on a page that was left, or a second tap, changes nothing.
 */
export class Page {
  readonly id = ++lastId
  readonly route: Route
  readonly visit: Visit
  readonly openedAt = new Date()
  /** The page's server data appears and goes with it. It isn't cleared: a closed page is still seen while it leaves. */
  readonly queryClient = createQueryClient()
  /** Ends when its screen can be shown, or can't. A page that nobody has opened loads when it is drawn. */
  loading?: Promise<void>
  /** Whom it is for, and its texts. */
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

  /** Reads the page's data anew after a message of the host, or a signal of the module. */
  refetchOn(source: RefetchSource) {
    this.onClose(
      typeof source === 'string'
        ? onHostMessage(({ messageId }) => messageId === source && reload(this.queryClient))
        : source.subscribe(() => reload(this.queryClient, isLoaded)),
    )
    if (source === userReturned) this.onClose(dataChanged.subscribe(page => this.refetchAfterMutation(page)))
  }

  /** A mutation on another page may have changed this page's data. The page that has run the mutation refetches by itself. */
  private refetchAfterMutation(page: Page) {
    const refetchType = page !== this && this.isCurrent ? 'active' : 'none'
    this.queryClient.invalidateQueries({ predicate: isLoaded, refetchType }, { cancelRefetch: false })
  }

  /** The page is seen: it was neither covered nor left, also not to the host. */
  get isCurrent() {
    return !this.closed && this.stack.isCurrent(this)
  }

  /** Another page stands over this one, whose components are only asleep. */
  get isCovered() {
    return !this.closed && !this.isCurrent
  }

  /** So it was at some time since it was opened. */
  wasHidden = false

  /**
   * Ends when the page is seen: at once, or when what covers it has gone. So an outcome never acts over another page. When the page
   * is left, it never ends.
   */
  untilVisible() {
    return this.until(() => this.isCurrent)
  }

  /** Ends when another page is seen, or none of the module's. */
  untilHidden() {
    return this.until(() => !this.isCurrent)
  }

  private until(isSo: () => boolean) {
    return new Promise<void>(resolve => {
      const look = () => {
        const isOver = isSo()
        if (isOver) resolve()
        if (isOver || this.closed) stop()
      }
      const stop = this.stack.onChange(look)
      look()
    })
  }

  /** What the host says is for the visit that it has opened last, where the same page stands in several. */
  get receivesMessages() {
    return this.stack.isLatest(this)
  }

  /** Takes a message that changes what the page's flow holds. One that can't be read changes nothing. */
  handleMessage({ messageId, params }: HostMessage) {
    try {
      if (params) this.route.messageHandlers?.[messageId]?.(params, this)
    } catch (error) {
      logError(`Message ${messageId}`, error)
    }
  }

  /** Opens another page by its name: `page.open('pockets/wall', { argument: pocket })`. */
  readonly open: OpenPage = (name, ...[options]) => this.openNamed(name, options)

  /** The same for a name that comes from outside, which may lead nowhere. */
  openNamed(name: string, options: OpenOptions = {}) {
    if (this.isCurrent) this.stack.open(name, options, this.visit)
  }

  /** Closes the page; where no page of the module lies below, the host goes back. */
  close(result?: unknown): unknown {
    return this.isCurrent ? this.stack.close(this, result) : undefined
  }

  /**
   * Ends the visit. What lies below is seen again, and only where there is nothing, the host is asked to take over. `tellHost` is for
   * what it has to know in any case.
   */
  leave(askHost: () => unknown, tellHost?: () => unknown): unknown {
    return this.isCurrent ? this.stack.leave(this, askHost, tellHost) : undefined
  }

  /** Takes the page from the stack, also where no page of the module lies below. */
  remove() {
    this.stack.remove(this)
  }

  /** Runs what happens once on the page, however often that is seen: an event, a payment that opening it orders. */
  runOnce(key: string, run: () => void) {
    if (!this.closed) this.getOrCreate(key, run)
  }

  /** Makes something once, and keeps it for as long as the page lives. A page may first be drawn while it leaves. */
  getOrCreate<T>(key: unknown, make: () => T): T {
    if (!this.kept.has(key)) this.kept.set(key, make())
    return this.kept.get(key) as T // made under the same key
  }

  /** Runs when the page leaves the stack: ends a stream, a poll. */
  onClose(run: () => void) {
    if (this.closed) run()
    else this.endings.push(run)
  }

  /** The stack's word that the page has left it. */
  dispose() {
    if (this.closed) return
    this.closed = true
    for (const run of this.endings.splice(0)) run()
  }

  /** How the names of the pages begin in which the host goes on with what was confirmed here: once one is open, this one is over. */
  closesWhenOpened?: string
  /** Where the focus was last: see `usePageFocus`. */
  lastFocus?: LastFocus
  /** How the page is left at this moment, where that depends on what it shows: see `useExit`. */
  exit?: Exit
  closed = false
  private readonly kept = new Map<unknown, unknown>()
  private readonly endings: (() => void)[] = []
}

/** What is asked for the first time, or out of sight, goes on. Its answer may be older than the wish, so it is asked for again. */
function reload(queries: QueryClient, predicate?: (query: Query) => boolean) {
  for (const query of queries.getQueryCache().findAll({ fetchStatus: 'fetching' })) {
    if (query.isActive() && query.state.data !== undefined) continue
    const again = () =>
      queries.invalidateQueries({ queryKey: query.queryKey, exact: true, predicate }, { cancelRefetch: false })
    query.promise?.then(again, again)
  }
  queries.invalidateQueries({ predicate })
}

/** Where only something may have changed, what has failed stands with its button: else a silent backend is asked on and on. */
const isLoaded = ({ state }: Query) => state.data !== undefined

interface PageOptions extends Pick<OpenOptions, 'onResult'> {
  readonly name: string
  /** The name of its row, by which it is known also in logs: the page's own may hold a token or the number of a contract. */
  readonly routeName: string
  readonly route: Route
  readonly params: RouteParams
  readonly visit: Visit
  readonly transition: Transition
}

/** What a page needs of the stack on which it stands. */
export interface PageStack {
  isCurrent(page: Page): boolean
  /** No later visit has the same page. */
  isLatest(page: Page): boolean
  /** Hears when another page may have become the current one. */
  onChange(listener: () => void): () => void
  open(name: string, options: OpenOptions, visit: Visit): void
  close(page: Page, result?: unknown): unknown
  leave(page: Page, askHost: () => unknown, tellHost?: () => unknown): unknown
  remove(page: Page): void
}

let lastId = 0
