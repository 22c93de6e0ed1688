import { createStore } from 'zustand/vanilla'
import { Page } from './page'
import type { ModuleRoutes, Route } from './route'
import { RouteTree } from './route-tree'

/**
 * The module's pages, one over the other. A screen opens another by its route name: `navigate('pockets/wall', { argument: pocket })`.
 */
export function navigate(name: string, options: NavigateOptions = {}) {
  if (!mounted) throw new Error("Navigator key context doesn't exist")
  const { replace = false, clearStack = false } = options
  const page = pageOf(name, options)

  const { pages } = navigation.getState()
  const kept = clearStack ? [] : replace ? pages.slice(0, placeOf(replace, pages)) : pages
  for (const left of pages) if (!kept.includes(left)) left.close()
  // What the new page covers stays visible until it has come in.
  show([...kept, page], { entering: page, beneath: pages.at(-1) })
}

export interface NavigateOptions {
  /** Takes the place of the top page or, given a route's name, of that page and all above it. */
  readonly replace?: boolean | string
  readonly clearStack?: boolean
  readonly argument?: unknown
  /** Pages come up from below unless it says otherwise. */
  readonly transition?: Transition
  /** Called with what the page is popped with. */
  readonly onResult?: (result: unknown) => void
}
export type Transition = 'right' | 'left' | 'up' | 'none'

function placeOf(replaced: true | string, pages: readonly Page[]) {
  const place = pages.findLastIndex(page => page.options.name === replaced)
  return place < 0 ? pages.length - 1 : place
}

/** Closes the top page. */
export function pop(result?: unknown) {
  if (!mounted) return
  const { pages } = navigation.getState()
  const page = pages.at(-1)
  if (!page) return
  page.close()
  const below = pages.slice(0, -1)
  show(below.length > 0 ? below : [placeholderPage()], { leaving: page })
  page.options.onResult?.(result)
}

/** No page of the module lies below the top one. */
export const isOnlyPage = () =>
  navigation
    .getState()
    .pages.slice(0, -1)
    .every(page => page.route === placeholder)

export const topPage = () => navigation.getState().pages.at(-1)

/** The stack, and the page that moves over it at this moment. */
interface Navigation {
  readonly pages: readonly Page[]
  readonly entering?: Page
  readonly leaving?: Page
  /** Already left or covered, but still to be seen behind the entering page. */
  readonly beneath?: Page
}
export const navigation = createStore<Navigation>(() => ({ pages: [] }))

/** Called once, before the host hears that it may open routes. */
export function mountNavigator(allModules: RouteModules, placeholderRoute: Route) {
  placeholder = placeholderRoute
  modules = allModules
  routes = new RouteTree()
  routes.define('/', placeholder)
  loaded.clear()
  mounted = true
  navigation.setState({ pages: [placeholderPage()] }, true)
}

/** Ends every page. */
export function unmountNavigator() {
  mounted = false
  const { pages } = navigation.getState()
  navigation.setState({ pages: [] }, true)
  for (const page of pages) page.close()
}

/** The routes of each module, under the first segment of their names; loaded with the first page that needs them. */
export type RouteModules = Readonly<Record<string, () => Promise<{ routes: ModuleRoutes }>>>

let modules: RouteModules = {}
let routes = new RouteTree<Route>()
let placeholder: Route
let mounted = false
const loaded = new Set<string>()

async function load(module: string) {
  const { routes: added } = (await modules[module]?.()) ?? { routes: [] }
  if (loaded.has(module)) return
  loaded.add(module)
  for (const [name, route] of added) routes.define(name, route)
}

function pageOf(name: string, options: NavigateOptions): Page {
  const { argument, transition, onResult } = options
  const [module = ''] = name.replace(/^\//, '').split(/[/?]/)
  if (Object.hasOwn(modules, module) && !loaded.has(module)) return arrivingPage(module, name, options)

  const match = routes.match(name)
  return new Page({
    name,
    route: match?.route ?? placeholder,
    given: { argument, parameters: match?.parameters ?? {} },
    transition: transition ?? (match ? 'up' : 'none'),
    onResult,
  })
}

/** Loads, or says that it can't, until the page itself takes its place. */
function arrivingPage(module: string, name: string, options: NavigateOptions): Page {
  const arriving: Page = new Page({
    name,
    route: {
      screen: async () => {
        await load(module)
        takePlace(arriving, pageOf(name, options))
        return new Promise(() => {})
      },
    },
    given: { argument: undefined, parameters: {} },
    transition: options.transition ?? 'up',
    onResult: options.onResult,
  })
  return arriving
}

function takePlace(before: Page, page: Page) {
  if (before.closed) return page.close()
  before.close()
  const { pages, entering, ...moving } = navigation.getState()
  const swap = (other: Page) => (other === before ? page : other)
  navigation.setState({ ...moving, pages: pages.map(swap), ...(entering && { entering: swap(entering) }) }, true)
}

const placeholderPage = () =>
  new Page({ name: '/', route: placeholder, given: { argument: undefined, parameters: {} }, transition: 'none' })

const transitionTime = 250

function show(pages: readonly Page[], moving: Omit<Navigation, 'pages'>) {
  clearTimeout(settling)
  const moved = moving.entering ?? moving.leaving
  if (moved?.options.transition === 'none') return navigation.setState({ pages }, true)
  navigation.setState({ pages, ...moving }, true)
  settling = setTimeout(() => navigation.setState({ pages: navigation.getState().pages }, true), transitionTime)
}
let settling: ReturnType<typeof setTimeout> | undefined
