import { lazyWidget } from '../parts/lazy-widget'

export { TextCellComponent as Component } from './text-cell-component'
export const Widget = lazyWidget(async () => (await import('./text-cell-widget')).TextCellWidget)
