export { ListHeadingComponent as Component } from './list-heading-component'
export { SduiListHeadingView as Widget } from './list-heading-widget'
