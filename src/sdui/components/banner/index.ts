export { BannerComponent as Component } from './banner-component'
export { BannerWidget as Widget } from './banner-widget'
