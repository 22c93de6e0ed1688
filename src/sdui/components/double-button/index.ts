import { inputWidget } from '../parts/input-widget'

export { DoubleButtonComponent as Component } from './double-button-component'
export const Widget = inputWidget(async () => (await import('./double-button-widget')).DoubleButtonWidget)
