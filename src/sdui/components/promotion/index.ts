export { PromotionComponent as Component } from './promotion-component'
export { SduiPromotionView as Widget } from './promotion-widget'
