import { inputWidget } from '../input-widget'

export { PickerCellComponent as Component } from './picker-cell-component'
export const Widget = inputWidget('PickerCellWidget')
