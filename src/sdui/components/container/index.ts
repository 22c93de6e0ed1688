export { ContainerComponent as Component } from './container-component'
export { ContainerWidget as Widget } from './container-widget'
