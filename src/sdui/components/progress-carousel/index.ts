export { ProgressCarouselComponent as Component } from './progress-carousel-component'
export { ProgressCarouselWidget as Widget } from './progress-carousel-widget'
