import { hostCopies, hostPageCopies, translationTables } from '../../copies/define-copies'

export const HomeMainModuleCopies = hostCopies('HomeMainModuleCopies', 'pay_home_', {
  notificationErrorTitle: 'notification_error_title',
  notificationErrorSubtitle: 'notification_error_subtitle',
  notificationErrorMessage: 'notification_error_message',
  notificationErrorUpdateText: 'notification_error_update_home',
  notificationErrorTryButton: 'notification_error_try_button',
})

export const payHomeCopies = hostPageCopies(translationTables('PayHomeFeature'), HomeMainModuleCopies)
