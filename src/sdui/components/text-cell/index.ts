import { inputWidget } from '../parts/input-widget'

export { TextCellComponent as Component } from './text-cell-component'
export const Widget = inputWidget(async () => (await import('./text-cell-widget')).TextCellWidget)
