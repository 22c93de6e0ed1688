import { inputWidget } from '../input-widget'

export { SwitchCellComponent as Component } from './switch-cell-component'
export const Widget = inputWidget('SwitchCellWidget')
