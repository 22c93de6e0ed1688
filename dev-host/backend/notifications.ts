/*
 * Serves the notification preferences and saves the selected option in the same data, so later
 * reads return it.
 */
import { feature } from './feature'
import data from './notifications.json'

export const notifications = feature(data, {
  'get zeltoPay notification/api/v2/co/device/preferences/user': ({ data }) => data,
  'put zeltoPay notification/api/v2/co/device/preferences/user': ({ data, body }) => {
    // Exactly the matching option stays enabled. An unknown id disables all.
    for (const option of data.options) option.enabled = option.id === body.id
    return { message: { es: 'Guardamos tu preferencia', pt: 'Salvamos sua preferência', en: 'Preference saved' } }
  },
})
