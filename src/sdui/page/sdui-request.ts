import { get, requestWith, send } from '../../host-bridge/backend-request'
import { askHost } from '../../host-bridge/host-messages'
import { path, url } from '../../host-bridge/url'
import { record, text, textOf } from '../../records'
import type { Page } from '../../screen-kit/navigation/page'
import { ComponentConfig } from '../component-config'
import { type FormStore, formStore } from '../forms/form-store'
import { verbOf } from '../verb-of'
import type { SduiEdition, SduiRequest } from './sdui-routes'

/** Where the backend describes the page that is asked for. */
export const addressOf = (page: Page, { takesPathAlone }: SduiEdition, request: SduiRequest) =>
  url`banking-accounts/sdui/${path(takesPathAlone ? request.path : fillPath(formStore.of(page), request.path))}`

export function fetchPage(
  page: Page,
  { api, takesPathAlone }: SduiEdition,
  address: string,
  { method, body }: SduiRequest,
): Promise<ComponentConfig> {
  if (takesPathAlone) return send(get(api, address, ComponentConfig))
  const ask = requestWith(verbOf(method))
  return send(ask(api, address, ComponentConfig, { body: { ...formStore.of(page).merged, ...body } }))
}

/** Values are encoded, so that what a user has typed can't lead elsewhere. A place without a value stays as it is. */
function fillPath(store: FormStore, template: string) {
  const decoded = template.replaceAll('%3F', '?').replaceAll('%26', '&').replaceAll('%3D', '=').replaceAll('%5C', '/')
  return decoded.replace(/\{([^}]+)\}/g, (place, name: string) => {
    const [formId = '', key = ''] = name.split('.')
    const value = store.valuesOf(formId)[key]
    return value === undefined || value === null ? place : encodeURIComponent(textOf(value))
  })
}

/** The host knows which page it has opened the module for. */
export async function requestFromHost({ country }: SduiEdition): Promise<SduiRequest> {
  const query = await askHost('getPathArguments', SduiQuery)
  return { path: [query.section, query.version, country ?? query.country, query.flow].join('/') }
}

class SduiQuery extends record('SduiQuery', { section: text, version: text, country: text, flow: text }) {}
