import { lazyWidget } from '../parts/lazy-widget'

export { RadioGroupComponent as Component } from './radio-group-component'
export const Widget = lazyWidget(async () => (await import('./radio-group-widget')).RadioGroupWidget)
