export { FormContainerComponent as Component } from './form-container-component'
export { FormContainerWidget as Widget } from './form-container-widget'
