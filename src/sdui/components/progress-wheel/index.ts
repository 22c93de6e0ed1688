export { ProgressWheelComponent as Component } from './progress-wheel-component'
export { SduiProgressWheelView as Widget } from './progress-wheel-widget'
