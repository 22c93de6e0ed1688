import { lazyWidget } from '../parts/lazy-widget'

export { PickerCellComponent as Component } from './picker-cell-component'
export const Widget = lazyWidget(async () => (await import('./picker-cell-widget')).PickerCellWidget)
