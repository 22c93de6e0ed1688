import { pathForCountry, requestBuilder } from '../../host-bridge/backend-request'
import type { RequestMethod } from '../../host-bridge/host-request'
import { rawPath, url } from '../../host-bridge/url'
import type { Schema } from '../../records'
import type { RewardsMarket } from './market'

interface Options {
  readonly version?: 1 | 2
  readonly method?: RequestMethod
  readonly body?: object
}

/**
 * Creates a request to the rewards backend. Variable parts of the path must be encoded with `url`:
 *
 *     rewardsRequest(market, url`benefit/${campaignId}`, ExclusiveBenefit)
 *     rewardsRequest(market, 'benefits/user', undefined, { version: 2, method: 'post', body })
 */
export function rewardsRequest<R extends Schema | undefined = undefined>(
  { api, country }: RewardsMarket,
  path: string,
  schema?: R,
  { version = 1, method = 'get', body }: Options = {},
) {
  const fullPath = pathForCountry(country, country => url`rewards/api/v${version}/${country}/${rawPath(path)}`)
  return requestBuilder(method)(api, fullPath, schema, { body })
}
