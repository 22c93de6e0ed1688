import { lazyWidget } from '../parts/lazy-widget'

export { FlexibleButtonComponent as Component } from './flexible-button-component'
export const Widget = lazyWidget(async () => (await import('./flexible-button-widget')).FlexibleButtonWidget)
