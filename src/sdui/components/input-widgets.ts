/** Only forms need these widgets, so they are in a separate chunk. */
export { CheckboxWidget } from './checkbox/checkbox-widget'
export { ChipGroupWidget } from './chip-group/chip-group-widget'
export { PickerCellWidget } from './picker-cell/picker-cell-widget'
export { RadioGroupWidget } from './radio-group/radio-group-widget'
export { ScreenshotWidget } from './screenshot/screenshot-widget'
export { SearchViewWidget } from './search-view/search-view-widget'
export { SwitchCellWidget } from './switch-cell/switch-cell-widget'
export { TextAmountInputWidget } from './text-amount-input/text-amount-input-widget'
