import { inputWidget } from '../parts/input-widget'

export { FlexibleButtonComponent as Component } from './flexible-button-component'
export const Widget = inputWidget(async () => (await import('./flexible-button-widget')).FlexibleButtonWidget)
