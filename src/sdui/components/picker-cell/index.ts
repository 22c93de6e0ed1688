import { inputWidget } from '../parts/input-widget'

export { PickerCellComponent as Component } from './picker-cell-component'
export const Widget = inputWidget(async () => (await import('./picker-cell-widget')).PickerCellWidget)
