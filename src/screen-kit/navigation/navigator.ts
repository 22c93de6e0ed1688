import { createStore } from 'zustand/vanilla'
import { suppressTaps } from '../../design-system/press/tap-tracker'
import { delay } from '../../host-bridge/call-host'
import type { HostMessage } from '../../host-bridge/host-message'
import { onHostMessage, returnToHost } from '../../host-bridge/host-messages'
import { activateModule, isModuleActive, moduleState } from '../../host-bridge/module-state'
import { stopRepeatedEvents } from './emitter'
import { blockExit, closePage, currentExit, exitPage } from './exit'
import { preloadPage } from './load-page'
import type { OpenOptions } from './open-page'
import { Page, type PageStack, Visit } from './page'
import type { ModuleRoutes, Route } from './route'
import { RouteTree } from './route-tree'

/** The stack of pages, and the page that moves over it at this moment. */
interface Navigation {
  readonly pages: readonly Page[]
  readonly entering?: Page
  readonly leaving?: Page
  /** Already left or covered, but still to be seen behind the entering page. */
  readonly previous?: Page
}
export const navigation = createStore<Navigation>(() => ({ pages: [] }))

/**
 * Opens the page that the host asks for: with it, a visit begins, above all that stands there, unless it takes the place of the top page.
 * With `clearStack` that ends first. So does what was left: who comes back begins anew.
 */
export function openFromHost(name: string, options: Pick<OpenOptions, 'replace' | 'clearStack' | 'argument'>) {
  if (!mounted) throw new Error("Navigator key context doesn't exist")
  const { pages } = navigation.getState()
  const isNew = options.clearStack || !isModuleActive()
  const row = routes.match(name)?.row ?? name
  for (const page of pages)
    if (isNew || (page.closesWhenOpened && row.startsWith(page.closesWhenOpened))) page.dispose()
  activateModule() // only now: what was left isn't seen again, nor read anew
  // What has just ended needs no other to go in its place.
  const replaced = options.replace ? pages.slice(-1).find(isOpen) : undefined
  const visit = replaced?.visit ?? new Visit(name)
  visit.name = name
  open(name, { ...options, replace: replaced !== undefined, transition: 'none' }, visit)
}

function open(name: string, options: OpenOptions, visit: Visit) {
  const { pages } = navigation.getState()
  const kept = keptBelow(pages.filter(isOpen), options, visit)
  const left = pages.filter(page => !kept.includes(page))
  const page = pageOf(name, options, visit, left)
  page.lastFocus = left.findLast(({ options }) => options.routeName === page.options.routeName)?.lastFocus // it comes back as another
  page.loading = preloadPage(page)
  // Only now: a flow goes on where one of its pages takes the place of another.
  for (const each of left) each.dispose()
  for (const each of kept) each.wasHidden = true
  // What the new page covers stays visible until it has come in.
  show([...kept, page], { entering: page, previous: pages.at(-1) })
}

const isOpen = ({ closed }: Page) => !closed

function keptBelow(pages: readonly Page[], { replace, clearStack }: OpenOptions, visit: Visit): readonly Page[] {
  if (clearStack) return pages.filter(page => page.visit !== visit)
  return replace ? pages.slice(0, -1) : pages
}

/** Takes a page from the top. Below the last one lies the placeholder. */
function remove(page: Page, result?: unknown) {
  const { pages } = navigation.getState()
  if (page !== pages.at(-1)) return
  page.dispose()
  const uncovered = pages.at(-2) ?? placeholderPage()
  show([...pages.slice(0, -2), uncovered], { leaving: page })
  // Where the opener has been replaced, another visit may lie below.
  if (uncovered.visit === page.visit) page.options.onResult?.(result, uncovered)
}

/** Goes back to a page of the same visit, whatever lies between. Says whether there is one of that name. */
export function popTo(name: string, from: Page) {
  const { pages } = navigation.getState()
  const place = pages.findLastIndex(({ options, visit }) => options.routeName === name && visit === from.visit)
  if (place < 0 || !from.isCurrent) return false
  goBackTo(pages.slice(0, place + 1), from)
  return true
}

function goBackTo(below: readonly Page[], from: Page) {
  for (const page of navigation.getState().pages) if (!below.includes(page)) page.dispose()
  show(below, { leaving: from })
}

export const topPage = () => navigation.getState().pages.at(-1)

/**
 * The system's back. A hasty second one isn't meant for the page of another visit that the first has uncovered, nor for the end of what
 * couldn't be left until then: that hasn't been read yet.
 */
export function goBack() {
  const page = topPage()
  const now = performance.now()
  if (!page)
    returnToHost() // it is still starting
  else if (currentExit(page) === blockExit) latestInVain = now
  else if (page !== justUncovered && now > latestInVain + 700) exitPage(page)
}
let justUncovered: Page | undefined
let latestInVain = Number.NEGATIVE_INFINITY

const stack: PageStack = {
  isCurrent: page => mounted && isModuleActive() && page === topPage(),
  isLatest: ({ route, visit }) => navigation.getState().pages.findLast(page => page.route === route)?.visit === visit,
  onChange(listener) {
    const stops = [navigation.subscribe(listener), moduleState.subscribe(listener)]
    return () => {
      for (const stop of stops) stop()
    }
  },
  open,
  close(page, result) {
    const isOnly = navigation
      .getState()
      .pages.slice(0, -1)
      .every(({ route }) => route === placeholder)
    return isOnly ? returnToHost() : remove(page, result)
  },
  leave(page, askHost, tellHost) {
    const below = navigation.getState().pages.filter(({ visit }) => visit !== page.visit)
    if (below.every(({ route }) => route === placeholder)) return askHost()
    goBackTo(below, page)
    return tellHost?.()
  },
  remove,
}

/** Called once, before the host hears that it may open routes. */
export function mountNavigator(allModules: RouteModules, placeholderRoute: Route) {
  placeholder = placeholderRoute
  modules = allModules
  routes = new RouteTree()
  routes.define('/', placeholder)
  loaded.clear()
  for (const [name, module] of Object.entries(modules)) if (typeof module === 'object') add(name, module.routes)
  mounted = true
  navigation.setState({ pages: [placeholderPage()] }, true)
}

/** Ends every page. */
export function unmountNavigator() {
  mounted = false
  stopRepeatedEvents()
  const { pages } = navigation.getState()
  navigation.setState({ pages: [] }, true)
  for (const page of pages) page.dispose()
}

/** The routes of each module, under the first segment of their names: at hand, or loaded with the first page that needs them. */
export type RouteModules = Readonly<Record<string, RouteModule | (() => Promise<RouteModule>)>>
interface RouteModule {
  readonly routes: ModuleRoutes
}

export async function routesOf(module: RouteModules[string]): Promise<ModuleRoutes> {
  const { routes } = typeof module === 'function' ? await module() : module
  return routes
}

let modules: RouteModules = {}
let routes = new RouteTree<Route>()
let placeholder: Route
let mounted = false
const loaded = new Set<string>()

async function load(name: string) {
  const module = modules[name]
  if (module) add(name, await routesOf(module))
}

function add(module: string, added: ModuleRoutes) {
  if (loaded.has(module)) return
  loaded.add(module)
  for (const [name, route] of Object.entries(added)) routes.define(name, route)
}

function pageOf(name: string, options: OpenOptions, visit: Visit, replaced: readonly Page[]): Page {
  const [module = ''] = name.replace(/^\//, '').split(/[/?]/)
  if (Object.hasOwn(modules, module) && !loaded.has(module)) return arrivingPage(module, name, options, visit, replaced)

  const match = routes.match(name)
  return new Page(
    {
      name,
      routeName: match?.row ?? '/',
      route: match?.route ?? placeholder,
      params: { argument: options.argument, parameters: match?.parameters ?? {} },
      visit,
      transition: options.transition ?? (match ? 'up' : 'none'),
      onResult: options.onResult,
    },
    stack,
  )
}

/**
 * Stands for a page whose code is still loading, until that takes its place. The flows of the pages that it replaces go on
 * meanwhile: the coming page may belong to one of them. What the host says meanwhile is for the coming page, too.
 */
function arrivingPage(
  module: string,
  name: string,
  options: OpenOptions,
  visit: Visit,
  replaced: readonly Page[],
): Page {
  const arriving: Page = new Page(
    {
      name,
      routeName: module, // its rows come with its code
      route: {
        screen: async () => {
          await bringPage()
          return new Promise<never>(() => {})
        },
        exit: { back: leave, error: closePage },
      },
      params: { argument: options.argument, parameters: {} },
      visit,
      transition: options.transition ?? 'up',
      onResult: options.onResult,
    },
    stack,
  )
  const missed: HostMessage[] = []
  arriving.onClose(onHostMessage(message => void missed.push(message)))
  for (const { route, closed } of replaced) if (!closed) route.flow?.get(arriving)
  let arrived: Page | undefined
  return arriving

  async function bringPage() {
    await load(module)
    if (arriving.closed) return
    arrived = pageOf(name, options, visit, [])
    for (const message of missed) arrived.handleMessage(message)
    takePlace(arriving, arrived)
  }

  /** Where one leads back to is said with the page's code. Nobody waits for that for long. */
  async function leave() {
    await Promise.race([bringPage().catch(() => {}), delay(2000)])
    if (arrived) exitPage(arrived)
    else arriving.close()
  }
}

function takePlace(before: Page, page: Page) {
  page.wasHidden = before.wasHidden
  page.loading = preloadPage(page)
  before.dispose()
  const { pages, entering, ...moving } = navigation.getState()
  const swap = (other: Page) => (other === before ? page : other)
  navigation.setState({ ...moving, pages: pages.map(swap), ...(entering && { entering: swap(entering) }) }, true)
}

const placeholderPage = () => pageOf('/', { transition: 'none' }, new Visit('/'), [])

const transitionTime = 200

function show(pages: readonly Page[], moving: Omit<Navigation, 'pages'>) {
  clearTimeout(settling)
  if (moving.leaving && moving.leaving.visit !== pages.at(-1)?.visit) {
    justUncovered = pages.at(-1)
    // It has been seen for a moment then.
    requestAnimationFrame(() => setTimeout(() => (justUncovered = undefined), transitionTime))
  }
  suppressTaps()
  const moved = moving.entering ?? moving.leaving
  if (moved?.options.transition === 'none') return navigation.setState({ pages }, true)
  navigation.setState({ pages, ...moving }, true)
  settling = setTimeout(() => navigation.setState({ pages: navigation.getState().pages }, true), transitionTime)
}
let settling: ReturnType<typeof setTimeout> | undefined
