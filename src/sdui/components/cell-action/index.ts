export { CellActionComponent as Component } from './cell-action-component'
export { SduiCellActionView as Widget } from './cell-action-widget'
