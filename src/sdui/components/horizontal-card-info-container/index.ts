export { HorizontalCardInfoContainerComponent as Component } from './horizontal-card-info-container-component'
export { HorizontalCardInfoWidget as Widget } from './horizontal-card-info-widget'
