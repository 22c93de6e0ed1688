import { userReturned } from '../../host-bridge/user-returned'
import { leaveWithMessage } from '../../screen-kit/navigation/exit'
import { moduleRoutes } from '../../screen-kit/navigation/route'
import { notificationSettingsCopies } from './copies'
import { preferenceUnconfirmed } from './preference-unconfirmed'

export const routes = moduleRoutes('notifications', {
  settings: {
    screen: () => import('./notification-settings-screen'),
    copies: notificationSettingsCopies,
    refetchOn: [preferenceUnconfirmed, userReturned],
    exit: leaveWithMessage('closeSettingsFlow'),
  },
})
