import { get, put } from '../../host-bridge/backend-request'
import { NotificationPreferenceReply, NotificationSettingsModel } from './records'

/** The path contains "co" in all countries. */
const path = 'notification/api/v2/co/device/preferences/user'

export const notificationSettings = () => get('zeltoPay', path, NotificationSettingsModel)

export const putNotificationPreference = (id: string) =>
  put('zeltoPay', path, NotificationPreferenceReply, { body: { id } })
