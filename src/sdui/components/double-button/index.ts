import { lazyWidget } from '../parts/lazy-widget'

export { DoubleButtonComponent as Component } from './double-button-component'
export const Widget = lazyWidget(async () => (await import('./double-button-widget')).DoubleButtonWidget)
