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

/** The stack of pages. The other properties are set only during a transition. */
interface Navigation {
  readonly pages: readonly Page[]
  readonly entering?: Page
  readonly leaving?: Page
  /** The page that was on top before, and stays visible behind the entering page. */
  readonly previous?: Page
}
export const navigation = createStore<Navigation>(() => ({ pages: [] }))

/**
 * Opens a page for the host. A new visit begins on top of the existing ones, or `replace` replaces the top page within its visit. All
 * existing pages are closed first if `clearStack` is set, or if the user had left the module.
 */
export function openFromHost(name: string, options: Pick<OpenOptions, 'replace' | 'clearStack' | 'argument'>) {
  if (!mounted) throw new Error("Navigator key context doesn't exist")
  const { pages } = navigation.getState()
  const closesAll = options.clearStack || !isModuleActive()
  const routeName = routes.match(name)?.routeName ?? name
  for (const page of pages)
    if (closesAll || (page.closeOnRoutePrefix && routeName.startsWith(page.closeOnRoutePrefix))) page.dispose()
  // Activated after the pages above have closed, so that they don't refetch their data.
  activateModule()
  // If the top page has just been closed, the page below it must not be replaced.
  const replaced = options.replace ? pages.slice(-1).find(isOpen) : undefined
  const visit = replaced?.visit ?? new Visit(name)
  visit.name = name
  openPage(name, { ...options, replace: replaced !== undefined, transition: 'none' }, visit)
}

function openPage(name: string, options: OpenOptions, visit: Visit) {
  const { pages } = navigation.getState()
  const remaining = pagesBelow(pages.filter(isOpen), options, visit)
  const removed = pages.filter(page => !remaining.includes(page))
  const page = createPage(name, options, visit, removed)
  // If the page replaces another one with the same route, the keyboard focus moves to the same element.
  page.lastFocus = removed.findLast(({ options }) => options.routeName === page.options.routeName)?.lastFocus
  page.loading = preloadPage(page)
  // The new page already exists, so flow state that it shares with the removed pages isn't discarded.
  for (const each of removed) each.dispose()
  for (const each of remaining) each.wasHidden = true
  transitionTo([...remaining, page], { entering: page, previous: pages.at(-1) })
}

const isOpen = ({ closed }: Page) => !closed

/** Returns the pages that stay on the stack below a new page. */
function pagesBelow(pages: readonly Page[], { replace, clearStack }: OpenOptions, visit: Visit): readonly Page[] {
  if (clearStack) return pages.filter(page => page.visit !== visit)
  return replace ? pages.slice(0, -1) : pages
}

/** Removes the top page. If it was the last one, the placeholder appears. */
function removeTopPage(page: Page, result?: unknown) {
  const { pages } = navigation.getState()
  if (page !== pages.at(-1)) return
  page.dispose()
  const uncovered = pages.at(-2) ?? createPlaceholderPage()
  transitionTo([...pages.slice(0, -2), uncovered], { leaving: page })
  // The page below belongs to another visit if this page has replaced the one that was opened by the host.
  if (uncovered.visit === page.visit) page.options.onResult?.(result, uncovered)
}

/** Returns to the latest page with this name in the same visit, and closes all pages above it. Returns false if there is none. */
export function popTo(name: string, from: Page) {
  const { pages } = navigation.getState()
  const index = pages.findLastIndex(({ options, visit }) => options.routeName === name && visit === from.visit)
  if (index < 0 || !from.isCurrent) return false
  closeAllExcept(pages.slice(0, index + 1), from)
  return true
}

function closeAllExcept(remaining: readonly Page[], leaving: Page) {
  for (const page of navigation.getState().pages) if (!remaining.includes(page)) page.dispose()
  transitionTo(remaining, { leaving })
}

export const topPage = () => navigation.getState().pages.at(-1)

/**
 * Handles the back button of the system. The second press of a double tap is ignored if the first one has ended a visit, or if a page that
 * blocked the first one has shown its result in between.
 */
export function goBack() {
  const page = topPage()
  const now = performance.now()
  if (!page)
    returnToHost() // the module is still starting
  else if (currentExit(page) === blockExit) lastBlockedTime = now
  else if (page !== justUncovered && now > lastBlockedTime + 700) exitPage(page)
}
/** The top page of the previous visit, for a moment after a visit has ended. */
let justUncovered: Page | undefined
let lastBlockedTime = Number.NEGATIVE_INFINITY

const stack: PageStack = {
  isCurrent: page => mounted && isModuleActive() && page === topPage(),
  isLatest: ({ route, visit }) => navigation.getState().pages.findLast(page => page.route === route)?.visit === visit,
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
      .every(({ route }) => route === placeholder)
    return isOnlyPage ? returnToHost() : removeTopPage(page, result)
  },
  leave(page, exitToHost, notifyHost) {
    const otherVisits = navigation.getState().pages.filter(({ visit }) => visit !== page.visit)
    if (otherVisits.every(({ route }) => route === placeholder)) return exitToHost()
    closeAllExcept(otherVisits, page)
    return notifyHost?.()
  },
  remove: removeTopPage,
}

/** Called once, before the host may open pages. */
export function mountNavigator(allModules: RouteModules, placeholderRoute: Route) {
  placeholder = placeholderRoute
  modules = allModules
  routes = new RouteTree()
  routes.define('/', placeholder)
  loadedModules.clear()
  for (const [name, module] of Object.entries(modules)) if (typeof module === 'object') addRoutes(name, module.routes)
  mounted = true
  navigation.setState({ pages: [createPlaceholderPage()] }, true)
}

/** Closes all pages. */
export function unmountNavigator() {
  mounted = false
  stopRepeatedEvents()
  const { pages } = navigation.getState()
  navigation.setState({ pages: [] }, true)
  for (const page of pages) page.dispose()
}

/** The routes of each module, or a function that loads them. The keys are the first segment of the page names. */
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
 * Creates a page with a loading indicator. It loads the routes of its module, and is then replaced by the real page. Until then, it stores
 * the host's messages for the real page, and preserves the flow state of the replaced pages, which the real page may share.
 */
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
        exit: { back: leave, error: closePage },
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

  /** Runs the exit of the route, which is only known after its code has loaded. If that takes two seconds, the loading page closes. */
  async function leave() {
    await Promise.race([openLoadedPage().catch(() => {}), delay(2000)])
    if (loadedPage) exitPage(loadedPage)
    else loadingPage.close()
  }
}

/** Replaces a page without a transition. */
function swapPages(from: Page, to: Page) {
  to.wasHidden = from.wasHidden
  to.loading = preloadPage(to)
  from.dispose()
  const { pages, entering, ...transition } = navigation.getState()
  const swap = (page: Page) => (page === from ? to : page)
  navigation.setState({ ...transition, pages: pages.map(swap), ...(entering && { entering: swap(entering) }) }, true)
}

const createPlaceholderPage = () => createPage('/', { transition: 'none' }, new Visit('/'), [])

/** Milliseconds. Must match the duration of the animations in `pages.module.css`. */
const transitionTime = 200

/** Updates the stack and starts the transition of the page that enters or leaves. */
function transitionTo(pages: readonly Page[], transition: Omit<Navigation, 'pages'>) {
  clearTimeout(transitionTimer)
  if (transition.leaving && transition.leaving.visit !== pages.at(-1)?.visit) {
    justUncovered = pages.at(-1)
    // The time starts after the next frame, when the user can see the page.
    requestAnimationFrame(() => setTimeout(() => (justUncovered = undefined), transitionTime))
  }
  suppressTaps()
  const movingPage = transition.entering ?? transition.leaving
  if (movingPage?.options.transition === 'none') return navigation.setState({ pages }, true)
  navigation.setState({ pages, ...transition }, true)
  transitionTimer = setTimeout(() => navigation.setState({ pages: navigation.getState().pages }, true), transitionTime)
}
let transitionTimer: ReturnType<typeof setTimeout> | undefined
