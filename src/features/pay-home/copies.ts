import { featureTables, fromHost, hostCopies, twinCopies } from '../../copies/keys'

export const HomeMainModuleCopies = hostCopies('HomeMainModuleCopies', 'pay_home_notification_error_', {
  notificationErrorTitle: 'title',
  notificationErrorSubtitle: 'subtitle',
  notificationErrorMessage: 'message',
  notificationErrorUpdateText: 'update_home',
  notificationErrorTryButton: 'try_button',
})
export const HomeMainModuleCopiesMx = twinCopies(HomeMainModuleCopies, 'pay_home_mx_notification_error_')

export const payHomeCopies = fromHost(featureTables('PayHomeFeature'), HomeMainModuleCopies)
export const payHomeCopiesMx = fromHost(featureTables('PayHomeMXFeature'), HomeMainModuleCopiesMx)
