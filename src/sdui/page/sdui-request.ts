import { type BackendRequest, get, requestBuilder } from '../../host-bridge/backend-request'
import { askHost } from '../../host-bridge/host-messages'
import { rawPath, url } from '../../host-bridge/url'
import { record, string } from '../../records'
import type { Page } from '../../screen-kit/navigation/page'
import { parseMethod } from '../actions/parse-method'
import { type FormStore, formStore } from '../engine/form-store'
import type { SduiRequestConfig } from '../engine/sdui-page-state'
import { toParameter } from '../engine/to-parameter'
import { usedTokens } from '../engine/used-tokens'
import { ComponentConfig } from './component-config'
import type { SduiFeature, SduiRequest } from './sdui-routes'

/** Returns the request for a page, and the configuration for the requests of its actions. */
export function requestFor(
  page: Page,
  { api, pathOnly }: SduiFeature,
  { path: template, method, body }: SduiRequest,
): { readonly request: BackendRequest<ComponentConfig>; readonly config: SduiRequestConfig } {
  const store = formStore.get(page)
  const fullPath = url`banking-accounts/sdui/${rawPath(pathOnly ? template : interpolatePath(template, store))}`
  const [path = '', query] = fullPath.split('?', 2)
  const params = { ...Object.fromEntries(new URLSearchParams(query)), ...body }
  return {
    request: pathOnly
      ? get(api, fullPath, ComponentConfig)
      : requestBuilder(parseMethod(method))(api, fullPath, ComponentConfig, {
          body: usedTokens.removeFrom({ ...store.mergedValues, ...body }),
        }),
    config: { api, path, params, headers: { 'Mobile-API-Version': '3.0.1' } },
  }
}

/** Replaces placeholders such as "{payment.amount}" with form values. */
function interpolatePath(template: string, { requestValues }: FormStore) {
  const decoded = template.replaceAll('%3F', '?').replaceAll('%26', '&').replaceAll('%3D', '=').replaceAll('%5C', '/')
  return decoded.replace(/\{([^{}]+)\}/g, (placeholder, name: string) => {
    const [formId = '', key = ''] = name.split('.')
    const value = requestValues.get(formId)?.[key]
    return value === undefined || value === null ? placeholder : encodeURIComponent(toParameter(value))
  })
}

/** Asks the host which page to show. */
export async function requestFromHost({ country }: SduiFeature): Promise<SduiRequest> {
  const query = await askHost('getPathArguments', SduiQuery)
  return { path: [query.section, query.version, country ?? query.country, query.flow].join('/') }
}

class SduiQuery extends record('SduiQuery', { section: string, version: string, country: string, flow: string }) {}
