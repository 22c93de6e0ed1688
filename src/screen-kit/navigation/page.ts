import { QueryClient } from '@tanstack/react-query'
import { onHostMessage } from '../../host-bridge/host-messages'
import { queryDefaults } from '../queries'
import type { Exit } from './exit'
import type { NavigateOptions, Transition } from './navigator'
import type { Route, RouteInput } from './route'

/** One page on the stack. It lives as long as it stands there, covered or not; effects live only while it is seen. */
export class Page {
  readonly id = ++lastId
  readonly route: Route
  /** The page's server data appears and goes with it. It isn't cleared: a closed page is still seen while it leaves. */
  readonly queries = new QueryClient(queryDefaults)

  constructor(readonly options: PageOptions) {
    this.route = options.route
    const reload = () => void this.queries.invalidateQueries()
    for (const source of this.route.reloadOn ?? []) {
      this.onClose(
        typeof source === 'string'
          ? onHostMessage(({ messageId }) => messageId === source && reload())
          : source.listen(reload),
      )
    }
    if (this.route.flow) this.onClose(this.route.flow.enter())
    this.route.onOpen?.()
  }

  /** Runs what happens once in a visit: an event, a payment that opening the page orders. */
  once(key: string, run: () => void) {
    if (this.done.has(key) || this.closed) return
    this.done.add(key)
    run()
  }

  /** Runs when the page leaves the stack: ends a stream, a poll. */
  onClose(run: () => void) {
    if (this.closed) run()
    else this.endings.push(run)
  }

  close() {
    if (this.closed) return
    this.closed = true
    for (const run of this.endings.splice(0)) run()
  }

  /** How the page is left at this moment, where that depends on what it shows: see `useExit`. */
  exit?: Exit
  closed = false
  private readonly done = new Set<string>()
  private readonly endings: (() => void)[] = []
}

interface PageOptions extends Pick<NavigateOptions, 'onResult'> {
  readonly name: string
  readonly route: Route
  readonly given: RouteInput
  readonly transition: Transition
}

let lastId = 0
