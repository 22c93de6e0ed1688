import { endHostFlow } from '../../screen-kit/navigation/exit'
import { moduleRoutes } from '../../screen-kit/navigation/route'
import { notificationSettingsCopies } from './copies'

export const routes = moduleRoutes('notifications', {
  settings: {
    screen: () => import('./notification-settings-screen'),
    copies: notificationSettingsCopies,
    exit: endHostFlow('closeSettingsFlow'),
  },
})
