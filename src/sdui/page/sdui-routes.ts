import { gatedPageCopies } from '../../copies/define-copies'
import type { RequestApi } from '../../host-bridge/host-request'
import type { Page } from '../../screen-kit/navigation/page'
import { MissingRouteArgumentError, type RouteParams } from '../../screen-kit/navigation/route'
import type { SduiScreenCopyKey } from '../copies'
import { formStore, type Values } from '../forms/form-store'
import { inputWidgets } from '../input-widget'
import { parseMethod } from '../parse-method'
import { refetchOnRequest, refetchWhenOutdated } from './sdui-reload'

/** What differs between the features whose pages the backend describes. */
export interface SduiEdition {
  readonly api: RequestApi
  /** The first part of a page's path. */
  readonly section: string
  /** Stands in the path whatever the route or the host says. */
  readonly country?: string
  /** The backend gets neither method nor values. */
  readonly pathOnly?: boolean
  readonly copies: typeof SduiScreenCopyKey
}

/** Which page to ask the backend for. */
export interface SduiRequest {
  /** It may hold places for what was collected: "{form.key}". */
  readonly path: string
  readonly method?: string
  readonly body?: Values
}

export interface SduiPageInput {
  readonly edition: SduiEdition
  /** Without it, the host knows which page it has opened the module for. */
  readonly request?: SduiRequest
}

/** "init" asks the host for the page, ":path" names it: "version=2&country=CO&flow=open". */
export const sduiRoutes = (edition: SduiEdition) => ({
  init: route(edition, () => ({ edition })),
  ':path': route(edition, given => ({ edition, request: flowRequest(edition, given) })),
})

const route = (edition: SduiEdition, input: (given: RouteParams) => SduiPageInput) => ({
  // Many of these pages are forms, and a form is never shown without its inputs.
  screen: async () => {
    const [page] = await Promise.all([import('./sdui-page'), inputWidgets.load()])
    return page
  },
  input,
  copies: gatedPageCopies(edition.copies),
  flow: formStore,
  onOpen: (page: Page) => {
    const isRead = parseMethod(extrasOf(page.options.params.argument).method) === 'get'
    return isRead ? refetchWhenOutdated(page) : refetchOnRequest(page)
  },
})

function flowRequest({ section, country, pathOnly }: SduiEdition, { argument, parameters }: RouteParams): SduiRequest {
  const [name] = parameters.path ?? []
  if (name === undefined) throw new MissingRouteArgumentError()
  const parts = new Map(
    name
      .split('&')
      .map(item => item.split('='))
      .filter(item => item.length === 2)
      .map(([key, value = '']) => [key, unescaped(value)]),
  )
  const path = [section, parts.get('version'), country ?? parts.get('country'), parts.get('flow')]
  return { path: path.map(part => part ?? 'null').join('/'), ...(!pathOnly && extrasOf(argument)) }
}

/** What the route's name can't hold as it is. "%26" is read when the page is asked for. */
const unescaped = (value: string) => value.replaceAll('%3F', '?').replaceAll('%3D', '=').replaceAll('%5C', '/')

/** The host opens a page without them. */
function extrasOf(argument: unknown): Pick<SduiRequest, 'method' | 'body'> {
  const { method, params } = Object(argument)
  return {
    method: typeof method === 'string' ? method : undefined,
    body: typeof params === 'object' && params !== null ? params : undefined,
  }
}
