import { userIsBack } from '../../host-bridge/absence'
import { endHostFlow } from '../../screen-kit/navigation/exit'
import { moduleRoutes } from '../../screen-kit/navigation/route'
import { notificationSettingsCopies } from './copies'
import { preferenceInDoubt } from './preference-in-doubt'

export const routes = moduleRoutes('notifications', {
  settings: {
    screen: () => import('./notification-settings-screen'),
    copies: notificationSettingsCopies,
    reloadOn: [preferenceInDoubt, userIsBack],
    exit: endHostFlow('closeSettingsFlow'),
  },
})
