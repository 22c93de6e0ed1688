import { hostCopies, hostPageCopies, translationTables, withPrefix } from '../../copies/define-copies'

export const HomeMainModuleCopies = hostCopies('HomeMainModuleCopies', 'pay_home_notification_error_', {
  notificationErrorTitle: 'title',
  notificationErrorSubtitle: 'subtitle',
  notificationErrorMessage: 'message',
  notificationErrorUpdateText: 'update_home',
  notificationErrorTryButton: 'try_button',
})
export const HomeMainModuleCopiesMx = withPrefix(HomeMainModuleCopies, 'pay_home_mx_notification_error_')

export const payHomeCopies = hostPageCopies(translationTables('PayHomeFeature'), HomeMainModuleCopies)
export const payHomeCopiesMx = hostPageCopies(translationTables('PayHomeMXFeature'), HomeMainModuleCopiesMx)
