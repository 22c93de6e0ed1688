export { GridContainerComponent as Component } from './grid-container-component'
export { SduiGridContainerWidget as Widget } from './grid-container-widget'
