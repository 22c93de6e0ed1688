export { ButtonCellComponent as Component } from './button-cell-component'
export { SduiButtonCellView as Widget } from './button-cell-widget'
