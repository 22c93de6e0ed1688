import { lazyWidget } from '../parts/lazy-widget'

export { SwitchCellComponent as Component } from './switch-cell-component'
export const Widget = lazyWidget(async () => (await import('./switch-cell-widget')).SwitchCellWidget)
