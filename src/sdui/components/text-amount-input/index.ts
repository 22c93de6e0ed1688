import { lazyWidget } from '../parts/lazy-widget'

export { TextAmountInputComponent as Component } from './text-amount-input-component'
export const Widget = lazyWidget(async () => (await import('./text-amount-input-widget')).TextAmountInputWidget)
