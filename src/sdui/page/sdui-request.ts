import { get, requestWith, send } from '../../host-bridge/backend-request'
import { askHost } from '../../host-bridge/host-messages'
import { path, url } from '../../host-bridge/url'
import { record, text } from '../../records'
import type { Page } from '../../screen-kit/navigation/page'
import { ComponentConfig } from '../component-config'
import { formStore } from '../forms/form-store'
import { verbOf } from '../verb-of'
import type { SduiEdition, SduiRequest } from './sdui-routes'

/** Where the backend describes the page that is asked for. */
export const addressOf = (request: SduiRequest) => url`banking-accounts/sdui/${path(request.path)}`

/** What the page's own actions have left goes along, but changes nothing that it was opened with. */
export function fetchPage(
  page: Page,
  { api, takesPathAlone }: SduiEdition,
  { method, body, left, ...request }: SduiRequest,
): Promise<ComponentConfig> {
  const address = addressOf(request)
  if (takesPathAlone) return send(get(api, address, ComponentConfig))
  const ask = requestWith(verbOf(method))
  return send(ask(api, address, ComponentConfig, { body: { ...formStore.of(page).merged(page), ...left, ...body } }))
}

/** The host knows which page it has opened the module for. */
export async function requestFromHost({ country }: SduiEdition): Promise<SduiRequest> {
  const query = await askHost('getPathArguments', SduiQuery)
  return { path: [query.section, query.version, country ?? query.country, query.flow].join('/') }
}

class SduiQuery extends record('SduiQuery', { section: text, version: text, country: text, flow: text }) {}
