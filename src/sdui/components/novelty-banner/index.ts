export { NoveltyBannerComponent as Component } from './novelty-banner-component'
export { NoveltyBannerWidget as Widget } from './novelty-banner-widget'
