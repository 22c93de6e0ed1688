export { SpacerComponent as Component } from './spacer-component'
export { SduiSpacerWidget as Widget } from './spacer-widget'
