export { DoubleButtonComponent as Component } from './double-button-component'
export { DoubleButtonWidget as Widget } from './double-button-widget'
