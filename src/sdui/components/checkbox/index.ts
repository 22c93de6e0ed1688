import { lazyWidget } from '../parts/lazy-widget'

export { CheckboxComponent as Component } from './checkbox-component'
export const Widget = lazyWidget(async () => (await import('./checkbox-widget')).CheckboxWidget)
