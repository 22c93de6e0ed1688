export { SpacingComponent as Component } from './spacing-component'
export { SduiSpacingWidget as Widget } from './spacing-widget'
