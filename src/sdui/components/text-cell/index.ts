export { TextCellComponent as Component } from './text-cell-component'
export { TextCellWidget as Widget } from './text-cell-widget'
