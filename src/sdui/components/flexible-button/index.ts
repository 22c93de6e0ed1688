export { FlexibleButtonComponent as Component } from './flexible-button-component'
export { FlexibleButtonWidget as Widget } from './flexible-button-widget'
