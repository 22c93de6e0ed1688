export { LoadingComponent as Component } from './loading-component'
export { LoadingWidget as Widget } from './loading-widget'
