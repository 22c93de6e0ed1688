import { userReturned } from '../../host-bridge/user-returned'
import { defineRoutes, endVisit } from '../../screen-kit/navigation/route'
import { notificationSettingsCopies } from './copies'
import { preferencesStale } from './preferences-stale'

export const routes = defineRoutes('notifications', {
  settings: {
    screen: () => import('./notification-settings-screen'),
    copies: notificationSettingsCopies,
    refetchOn: [preferencesStale, userReturned],
    exit: endVisit({ message: 'closeSettingsFlow' }),
  },
})
