import { get, put } from '../../host-bridge/backend-request'
import { NotificationPreferenceReply, NotificationSettingsModel } from './records'

/** The same path is used in all countries, although "co" stands for Colombia. */
const path = 'notification/api/v2/co/device/preferences/user'

export const notificationSettings = () => get('zeltoPay', path, NotificationSettingsModel)

export const putNotificationPreference = (id: string) =>
  put('zeltoPay', path, NotificationPreferenceReply, { body: { id } })
