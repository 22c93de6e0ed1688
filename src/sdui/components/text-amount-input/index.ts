import { inputWidget } from '../parts/input-widget'

export { TextAmountInputComponent as Component } from './text-amount-input-component'
export const Widget = inputWidget(async () => (await import('./text-amount-input-widget')).TextAmountInputWidget)
