/** Only forms need these widgets, so they are in a separate chunk. */
export { CheckboxWidget } from './components/checkbox/checkbox-widget'
export { ChipGroupWidget } from './components/chip-group/chip-group-widget'
export { PickerCellWidget } from './components/picker-cell/picker-cell-widget'
export { RadioGroupWidget } from './components/radio-group/radio-group-widget'
export { ScreenshotWidget } from './components/screenshot/screenshot-widget'
export { SearchViewWidget } from './components/search-view/search-view-widget'
export { SwitchCellWidget } from './components/switch-cell/switch-cell-widget'
export { TextAmountInputWidget } from './components/text-amount-input/text-amount-input-widget'
