export { ImageComponent as Component } from './image-component'
export { ImageWidget as Widget } from './image-widget'
