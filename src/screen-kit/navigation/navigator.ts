import { createStore } from 'zustand/vanilla'
import { Page } from './page'
import type { ModuleRoutes, Route } from './route'
import { RouteTree } from './route-tree'

/**
 * The module's pages, one over the other. A screen opens another by its route name: `navigate('pockets/wall', { argument: pocket })`.
 */
export function navigate(name: string, options: NavigateOptions = {}) {
  if (!mounted) throw new Error("Navigator key context doesn't exist")
  const { replace = false, clearStack = false, argument, transition, onResult } = options
  const match = routes.match(name)
  const page = new Page({
    name,
    route: match?.route ?? placeholder,
    given: { argument, parameters: match?.parameters ?? {} },
    transition: transition ?? (match ? 'up' : 'none'),
    onResult,
  })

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
export const isOnlyPage = () => navigation.getState().pages.filter(page => page.route !== placeholder).length <= 1

export const topPage = () => navigation.getState().pages.at(-1)

/** The stack, and the page that moves over it at this moment. */
export interface Navigation {
  readonly pages: readonly Page[]
  readonly entering?: Page
  readonly leaving?: Page
  /** Already left or covered, but still to be seen behind the entering page. */
  readonly beneath?: Page
}
export const navigation = createStore<Navigation>(() => ({ pages: [] }))

/** Called once, before the host hears that it may open routes. */
export function mountNavigator(allRoutes: ModuleRoutes, placeholderRoute: Route) {
  for (const page of navigation.getState().pages) page.close()
  placeholder = placeholderRoute
  routes = new RouteTree()
  routes.define('/', placeholder)
  for (const [name, route] of allRoutes) routes.define(name, route)
  mounted = true
  navigation.setState({ pages: [placeholderPage()] }, true)
}

let routes = new RouteTree<Route>()
let placeholder: Route
let mounted = false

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
