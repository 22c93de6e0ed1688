export { PrimaryQuickActionComponent as Component } from './primary-quick-action-component'
export { SduiPrimaryQuickActionView as Widget } from './primary-quick-action-widget'
