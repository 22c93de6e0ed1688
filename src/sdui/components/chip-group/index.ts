export { ChipGroupComponent as Component } from './chip-group-component'
export { ChipGroupWidget as Widget } from './chip-group-widget'
