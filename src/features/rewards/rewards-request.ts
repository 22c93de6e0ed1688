import { pathForCountry, requestBuilder } from '../../host-bridge/backend-request'
import type { RequestMethod } from '../../host-bridge/host-request'
import { rawPath, url } from '../../host-bridge/url'
import type { Schema } from '../../records'
import type { Edition } from './edition'

interface Options {
  readonly version?: 1 | 2
  readonly method?: RequestMethod
  readonly body?: object
}

/**
 * A request to the rewards backend. What was typed or comes from elsewhere goes into the path by `url`:
 *
 *     rewardsRequest(edition, url`benefit/${campaignId}`, ExclusiveBenefit)
 *     rewardsRequest(edition, 'benefits/user', undefined, { version: 2, method: 'post', body })
 */
export function rewardsRequest<R extends Schema | undefined = undefined>(
  { api, country }: Edition,
  what: string,
  reader?: R,
  { version = 1, method = 'get', body }: Options = {},
) {
  const address = pathForCountry(country, country => url`rewards/api/v${version}/${country}/${rawPath(what)}`)
  return requestBuilder(method)(api, address, reader, { body })
}
