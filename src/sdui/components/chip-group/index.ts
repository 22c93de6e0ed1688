import { lazyWidget } from '../parts/lazy-widget'

export { ChipGroupComponent as Component } from './chip-group-component'
export const Widget = lazyWidget(async () => (await import('./chip-group-widget')).ChipGroupWidget)
