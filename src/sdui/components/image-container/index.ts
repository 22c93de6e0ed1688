export { ImageContainerComponent as Component } from './image-container-component'
export { SduiImageContainerWidget as Widget } from './image-container-widget'
