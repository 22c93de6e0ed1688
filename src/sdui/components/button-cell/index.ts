import { lazyWidget } from '../parts/lazy-widget'

export { ButtonCellComponent as Component } from './button-cell-component'
export const Widget = lazyWidget(async () => (await import('./button-cell-widget')).SduiButtonCellView)
