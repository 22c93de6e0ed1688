export { CellComponent as Component } from './cell-component'
export { CellWidget as Widget } from './cell-widget'
