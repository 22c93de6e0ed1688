import { inputWidget } from '../parts/input-widget'

export { SwitchCellComponent as Component } from './switch-cell-component'
export const Widget = inputWidget(async () => (await import('./switch-cell-widget')).SwitchCellWidget)
