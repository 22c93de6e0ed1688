export { PromotionBannerComponent as Component } from './promotion-banner-component'
export { SduiPromotionBannerView as Widget } from './promotion-banner-widget'
