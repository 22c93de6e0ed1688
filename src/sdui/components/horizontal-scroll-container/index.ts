export { HorizontalScrollContainerComponent as Component } from './horizontal-scroll-container-component'
export { HorizontalScrollWidget as Widget } from './horizontal-scroll-container-widget'
