import { feature } from './feature'
import data from './remote-copies.json'

/** The copies service has only some of the texts. For all others, the module uses its built-in translations. */
export const remoteCopies = feature<Record<string, object>>(data, {
  'get rewardsMx rewards/api/v2/MX/copies': ({ data, query }) => {
    const keys = query.get('keys')?.split(',') ?? []
    const found = keys.filter(key => key in data)
    return {
      status: 'ok',
      total_count: keys.length,
      found_count: found.length,
      not_found: keys.filter(key => !found.includes(key)),
      copies: found.map((key, id) => ({ id, key, value: data[key] })),
    }
  },
})
