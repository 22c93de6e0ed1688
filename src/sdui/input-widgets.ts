/** What only forms have. It is loaded with the first of them, so that the home, which has none, is there sooner. */
export { CheckboxWidget } from './components/checkbox/checkbox-widget'
export { PickerCellWidget } from './components/picker-cell/picker-cell-widget'
export { RadioGroupWidget } from './components/radio-group/radio-group-widget'
export { SearchViewWidget } from './components/search-view/search-view-widget'
export { SwitchCellWidget } from './components/switch-cell/switch-cell-widget'
export { TextAmountInputWidget } from './components/text-amount-input/text-amount-input-widget'
