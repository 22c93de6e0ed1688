export { CardBalanceComponent as Component } from './card-balance-component'
export { CardBalanceWidget as Widget } from './card-balance-widget'
