import { inputWidget } from '../parts/input-widget'

export { ButtonCellComponent as Component } from './button-cell-component'
export const Widget = inputWidget(async () => (await import('./button-cell-widget')).SduiButtonCellView)
