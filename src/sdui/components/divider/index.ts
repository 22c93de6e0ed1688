export { DividerComponent as Component } from './divider-component'
export { SduiDividerWidget as Widget } from './divider-widget'
