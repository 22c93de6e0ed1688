export { ButtonComponent as Component } from './button-component'
export { ButtonWidget as Widget } from './button-widget'
