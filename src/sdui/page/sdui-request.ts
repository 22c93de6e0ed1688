import { type BackendRequest, get, requestBuilder } from '../../host-bridge/backend-request'
import { askHost } from '../../host-bridge/host-messages'
import { rawPath, url } from '../../host-bridge/url'
import { formatValue, record, string } from '../../records'
import type { Page } from '../../screen-kit/navigation/page'
import { ComponentConfig } from '../component-config'
import { type FormStore, formStore } from '../forms/form-store'
import { parseMethod } from '../parse-method'
import type { SduiRequestConfig } from './sdui-page-state'
import type { SduiEdition, SduiRequest } from './sdui-routes'

/** Asks the backend for a page as it is now, and says where that page's actions then send their own requests. */
export function requestFor(
  page: Page,
  { api, pathOnly }: SduiEdition,
  { path: template, method, body }: SduiRequest,
): { readonly request: BackendRequest<ComponentConfig>; readonly config: SduiRequestConfig } {
  const store = formStore.get(page)
  const address = url`banking-accounts/sdui/${rawPath(pathOnly ? template : fillPath(template, store))}`
  const [base = '', query] = address.split('?', 2)
  const given = { ...Object.fromEntries(new URLSearchParams(query)), ...body }
  return {
    request: pathOnly
      ? get(api, address, ComponentConfig)
      : requestBuilder(parseMethod(method))(api, address, ComponentConfig, { body: { ...store.merged, ...body } }),
    config: { api, path: base, params: given, headers: { 'Mobile-API-Version': '3.0.1' } },
  }
}

/** Values are encoded, so that what a user has typed can't lead elsewhere. A place without a value stays as it is. */
function fillPath(template: string, { initialValues }: FormStore) {
  const decoded = template.replaceAll('%3F', '?').replaceAll('%26', '&').replaceAll('%3D', '=').replaceAll('%5C', '/')
  return decoded.replace(/\{([^{}]+)\}/g, (place, name: string) => {
    const [formId = '', key = ''] = name.split('.')
    const value = initialValues.get(formId)?.[key]
    return value === undefined || value === null ? place : encodeURIComponent(formatValue(value))
  })
}

/** The host knows which page it has opened the module for. */
export async function requestFromHost({ country }: SduiEdition): Promise<SduiRequest> {
  const query = await askHost('getPathArguments', SduiQuery)
  return { path: [query.section, query.version, country ?? query.country, query.flow].join('/') }
}

class SduiQuery extends record('SduiQuery', { section: string, version: string, country: string, flow: string }) {}
