import { inputWidget } from '../input-widget'

export { ChipGroupComponent as Component } from './chip-group-component'
export const Widget = inputWidget('ChipGroupWidget')
