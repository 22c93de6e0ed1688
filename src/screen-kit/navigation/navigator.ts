import { createStore } from 'zustand/vanilla'
import { suppressTaps } from '../../design-system/press/tap-tracker'
import { delay } from '../../host-bridge/call-host'
import type { HostMessage } from '../../host-bridge/host-message'
import { onHostMessage, returnToHost } from '../../host-bridge/host-messages'
import { activateModule, isModuleActive, moduleState } from '../../host-bridge/module-state'
import { equals } from '../../records'
import { stopRepeatedEvents } from './emitter'
import { preloadPage } from './load-page'
import type { OpenOptions } from './open-page'
import { Page, type PageStack, Visit } from './page'
import type { ModuleRoutes, Route } from './route'
import { RouteTree } from './route-tree'

/** The navigation stack. `entering`, `leaving` and `previous` are only set during a transition between two pages. */
interface Navigation {
  readonly pages: readonly Page[]
  readonly entering?: Page
  readonly leaving?: Page
  /** The page behind the entering one. */
  readonly previous?: Page
}
export const navigation = createStore<Navigation>(() => ({ pages: [] }))

/** Opens a page at the request of the host. Closes all other pages first if the user had left the module. */
export function openFromHost(name: string, options: Pick<OpenOptions, 'replace' | 'clearStack' | 'argument'>) {
  if (!mounted) throw new Error("Navigator key context doesn't exist")
  const { pages } = navigation.getState()
  const closeAll = options.clearStack || !isModuleActive()
  const routeName = routes.match(name)?.routeName ?? name
  for (const page of pages) {
    // If the page itself has asked the host for the new one, the user has left it.
    const isLeft = page.closeOnRoutePrefix !== undefined && routeName.startsWith(page.closeOnRoutePrefix)
    if (closeAll || isLeft) page.dispose({ byHost: isModuleActive() && !isLeft })
  }
  // Called after the loop, so that only pages that stay open refetch their data.
  activateModule()
  // If the loop has closed the top page, there is nothing to replace.
  const replaced = options.replace ? pages.slice(-1).find(isOpen) : undefined
  const visit = replaced?.visit ?? new Visit(name)
  visit.name = name
  openPage(name, { ...options, replace: replaced !== undefined, transition: 'none' }, visit, { byHost: true })
}

function openPage(name: string, options: OpenOptions, visit: Visit, { byHost } = { byHost: false }) {
  const { pages } = navigation.getState()
  const remaining = pagesBelow(pages.filter(isOpen), options, visit)
  const removed = pages.filter(page => !remaining.includes(page))
  const page = createPage(name, options, visit, removed)
  // If the new page replaces one with the same route, the keyboard focus stays on the same element.
  const predecessor = removed.findLast(({ options }) => options.routeName === page.options.routeName)
  page.lastFocus = predecessor?.lastFocus
  // The host may open the page much later, or for another user.
  if (predecessor && !byHost && equals(predecessor.options.params, page.options.params)) page.continueFrom(predecessor)
  page.loading = preloadPage(page)
  // Close the old pages last, because the new page may share their flow state.
  for (const removedPage of removed) removedPage.dispose({ byHost })
  for (const coveredPage of remaining) coveredPage.wasHidden = true
  transitionTo([...remaining, page], { entering: page, previous: pages.at(-1) })
}

const isOpen = ({ closed }: Page) => !closed

/** Returns the open pages that stay on the stack when a new page is opened. */
function pagesBelow(pages: readonly Page[], { replace, clearStack }: OpenOptions, visit: Visit): readonly Page[] {
  if (clearStack) return pages.filter(page => page.visit !== visit)
  return replace ? pages.slice(0, -1) : pages
}

/** Removes a page if it is on top of the stack. After the last page, the fallback page appears. */
function removeTopPage(page: Page, result?: unknown) {
  const { pages } = navigation.getState()
  if (page !== pages.at(-1)) return
  page.dispose()
  const uncovered = pages.at(-2) ?? createFallbackPage()
  transitionTo([...pages.slice(0, -2), uncovered], { leaving: page })
  // Only the page that opened the removed one expects its result.
  if (uncovered.visit === page.visit) page.options.onResult?.(result, uncovered)
}

/** Closes all pages above the latest page with this name. Returns false if there is no such page in the same visit. */
export function popTo(name: string, from: Page) {
  const { pages } = navigation.getState()
  const index = pages.findLastIndex(({ options, visit }) => options.routeName === name && visit === from.visit)
  if (index < 0 || !from.isVisible) return false
  closeAllExcept(pages.slice(0, index + 1), from)
  return true
}

function closeAllExcept(remaining: readonly Page[], leaving: Page) {
  for (const page of navigation.getState().pages) if (!remaining.includes(page)) page.dispose()
  transitionTo(remaining, { leaving })
}

export const topPage = () => navigation.getState().pages.at(-1)

/**
 * Handles the back button of the system. If the first press of a double tap has ended a visit, ignores the second one, which would leave the
 * page below.
 */
export function goBack() {
  const page = topPage()
  const now = performance.now()
  if (!page)
    returnToHost() // the module is still starting
  else if (page.backHandler === 'disabled') lastBlockedTime = now
  else if (page !== justUncovered && now > lastBlockedTime + 700) page.goBack()
}
/** The page that is visible again because a visit has just ended. */
let justUncovered: Page | undefined
let lastBlockedTime = Number.NEGATIVE_INFINITY

const stack: PageStack = {
  isVisible: page => mounted && isModuleActive() && page === topPage(),
  isInLatestVisit: ({ route, visit }) =>
    navigation.getState().pages.findLast(page => page.route === route)?.visit === visit,
  isInOpenVisit: ({ visit }) =>
    !mounted || (isModuleActive() && navigation.getState().pages.some(page => page.visit === visit && !page.closed)),
  onChange(listener) {
    const unsubscribes = [navigation.subscribe(listener), moduleState.subscribe(listener)]
    return () => {
      for (const unsubscribe of unsubscribes) unsubscribe()
    }
  },
  open: openPage,
  close(page, result) {
    const isOnlyPage = navigation
      .getState()
      .pages.slice(0, -1)
      .every(({ route }) => route === fallbackRoute)
    return isOnlyPage ? returnToHost() : removeTopPage(page, result)
  },
  closeVisit(page) {
    const otherVisits = navigation.getState().pages.filter(({ visit }) => visit !== page.visit)
    if (otherVisits.every(({ route }) => route === fallbackRoute)) return false
    closeAllExcept(otherVisits, page)
    return true
  },
  remove: removeTopPage,
}

/** Registers the routes. From then on, the host can open pages. */
export function mountNavigator(allModules: RouteModules, fallback: Route) {
  fallbackRoute = fallback
  modules = allModules
  routes = new RouteTree()
  routes.define('/', fallbackRoute)
  loadedModules.clear()
  for (const [name, module] of Object.entries(modules)) if (typeof module === 'object') addRoutes(name, module.routes)
  mounted = true
  navigation.setState({ pages: [createFallbackPage()] }, true)
}

export function unmountNavigator() {
  mounted = false
  stopRepeatedEvents()
  const { pages } = navigation.getState()
  navigation.setState({ pages: [] }, true)
  for (const page of pages) page.dispose()
}

/** The routes of each feature, or a function that imports them, by the first segment of the page name, such as "pockets". */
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
/** Shown if no other page is open, and for unknown page names. */
let fallbackRoute: Route
let mounted = false
const loadedModules = new Set<string>()

async function loadModule(name: string) {
  const module = modules[name]
  if (module) addRoutes(name, await routesOf(module))
}

function addRoutes(module: string, moduleRoutes: ModuleRoutes) {
  if (loadedModules.has(module)) return
  loadedModules.add(module)
  for (const [name, route] of Object.entries(moduleRoutes)) routes.define(name, route)
}

function createPage(name: string, options: OpenOptions, visit: Visit, replaced: readonly Page[]): Page {
  const [module = ''] = name.replace(/^\//, '').split(/[/?]/)
  if (Object.hasOwn(modules, module) && !loadedModules.has(module))
    return createLoadingPage(module, name, options, visit, replaced)

  const match = routes.match(name)
  return new Page(
    {
      name,
      routeName: match?.routeName ?? '/',
      route: match?.route ?? fallbackRoute,
      params: { argument: options.argument, parameters: match?.parameters ?? {} },
      visit,
      transition: options.transition ?? (match ? 'up' : 'none'),
      onResult: options.onResult,
    },
    stack,
  )
}

/** Creates a temporary page with a loading indicator. The requested page replaces it as soon as its routes are imported. */
function createLoadingPage(
  module: string,
  name: string,
  options: OpenOptions,
  visit: Visit,
  replaced: readonly Page[],
): Page {
  const loadingPage: Page = new Page(
    {
      name,
      routeName: module, // the routes aren't known yet
      route: {
        screen: async () => {
          await openLoadedPage()
          return new Promise<never>(() => {})
        },
        back: leave,
      },
      params: { argument: options.argument, parameters: {} },
      visit,
      transition: options.transition ?? 'up',
      onResult: options.onResult,
    },
    stack,
  )
  const messages: HostMessage[] = []
  loadingPage.onClose(onHostMessage(message => void messages.push(message)))
  for (const { route, closed } of replaced) if (!closed) route.flow?.get(loadingPage)
  let loadedPage: Page | undefined
  return loadingPage

  async function openLoadedPage() {
    await loadModule(module)
    if (loadingPage.closed) return
    loadedPage = createPage(name, options, visit, [])
    for (const message of messages) loadedPage.handleMessage(message)
    swapPages(loadingPage, loadedPage)
  }

  /** Runs the back handler of the requested page. If that page doesn't load within two seconds, closes the loading page. */
  async function leave() {
    await Promise.race([openLoadedPage().catch(() => {}), delay(2000)])
    if (loadedPage) loadedPage.goBack()
    else loadingPage.close()
  }
}

function swapPages(from: Page, to: Page) {
  to.wasHidden = from.wasHidden
  to.loading = preloadPage(to)
  from.dispose()
  const { pages, entering, ...transition } = navigation.getState()
  const swap = (page: Page) => (page === from ? to : page)
  navigation.setState({ ...transition, pages: pages.map(swap), ...(entering && { entering: swap(entering) }) }, true)
}

const createFallbackPage = () => createPage('/', { transition: 'none' }, new Visit('/'), [])

/** In milliseconds. Must match the duration of the animations in `pages.module.css`. */
const transitionTime = 200

function transitionTo(pages: readonly Page[], transition: Omit<Navigation, 'pages'>) {
  clearTimeout(transitionTimer)
  if (transition.leaving && transition.leaving.visit !== pages.at(-1)?.visit) {
    justUncovered = pages.at(-1)
    // The timeout starts after the next frame, when the user can see the page.
    requestAnimationFrame(() => setTimeout(() => (justUncovered = undefined), transitionTime))
  }
  suppressTaps()
  const movingPage = transition.entering ?? transition.leaving
  if (movingPage?.options.transition === 'none') return navigation.setState({ pages }, true)
  navigation.setState({ pages, ...transition }, true)
  transitionTimer = setTimeout(() => navigation.setState({ pages: navigation.getState().pages }, true), transitionTime)
}
let transitionTimer: ReturnType<typeof setTimeout> | undefined
