export { NotificationComponent as Component } from './notification-component'
export { SduiNotificationWidget as Widget } from './notification-widget'
