export { VerticalProgressBarComponent as Component } from './vertical-progress-bar-component'
export { SduiVerticalProgressBarWidget as Widget } from './vertical-progress-bar-widget'
