import { ownPageCopies } from '../../copies/define-copies'
import type { RequestApi } from '../../host-bridge/host-request'
import type { Page } from '../../screen-kit/navigation/page'
import { MissingRouteArgumentError, type RouteParams } from '../../screen-kit/navigation/route'
import { parseMethod } from '../actions/parse-method'
import { formStore, type Values } from '../engine/form-store'
import { refetchOnReloadAction, refetchWhenOutdated } from '../engine/sdui-reload'
import type { SduiScreenCopyKey } from './copies'

export interface SduiFeature {
  readonly api: RequestApi
  /** First segment of the request path. */
  readonly section: string
  /** Overrides the country of the route or the host. */
  readonly country?: string
  /** Always requests pages with GET and without form values. */
  readonly pathOnly?: boolean
  readonly copies: typeof SduiScreenCopyKey
}

export interface SduiRequest {
  /** May contain placeholders for form values, such as "{payment.amount}". */
  readonly path: string
  readonly method?: string
  readonly body?: Values
}

export interface SduiPageInput {
  readonly feature: SduiFeature
  /** Default: the host decides which page to show. */
  readonly request?: SduiRequest
}

/**
 * For "init", the host chooses the page. Other paths contain the parameters of the request, such as "version=2&country=CO&flow=open".
 */
export const sduiRoutes = (feature: SduiFeature) => ({
  init: route(feature, () => ({ feature })),
  ':path': route(feature, params => ({ feature, request: requestFromPath(feature, params) })),
})

const route = (feature: SduiFeature, input: (params: RouteParams) => SduiPageInput) => ({
  // Load the widgets together with the page, because many of these pages are forms.
  screen: async () => {
    const widgets = import('./component-config').then(({ loadLazyWidgets }) => loadLazyWidgets())
    const [page] = await Promise.all([import('./sdui-page'), widgets])
    return page
  },
  input,
  copies: ownPageCopies(feature.copies),
  flow: formStore,
  onOpen: (page: Page) => {
    const isGet = parseMethod(getRequestOptions(page.options.params.argument).method) === 'get'
    return isGet ? refetchWhenOutdated(page) : refetchOnReloadAction(page)
  },
})

function requestFromPath(
  { section, country, pathOnly }: SduiFeature,
  { argument, parameters }: RouteParams,
): SduiRequest {
  const [name] = parameters.path ?? []
  if (name === undefined) throw new MissingRouteArgumentError()
  const options = new Map(
    name
      .split('&')
      .map(item => item.split('='))
      .filter(item => item.length === 2)
      .map(([key, value = '']) => [key, decodeDelimiters(value)]),
  )
  const path = [section, options.get('version'), country ?? options.get('country'), options.get('flow')]
  return { path: path.map(segment => segment ?? 'null').join('/'), ...(!pathOnly && getRequestOptions(argument)) }
}

const decodeDelimiters = (value: string) => value.replaceAll('%3F', '?').replaceAll('%3D', '=').replaceAll('%5C', '/')

/** A `QuillmoreNavigationAction` can pass a method and a body for the page request. */
function getRequestOptions(argument: unknown): Pick<SduiRequest, 'method' | 'body'> {
  const { method, params } = Object(argument)
  return {
    method: typeof method === 'string' ? method : undefined,
    body: typeof params === 'object' && params !== null ? params : undefined,
  }
}
