import { inputWidget } from '../parts/input-widget'

export { ChipGroupComponent as Component } from './chip-group-component'
export const Widget = inputWidget(async () => (await import('./chip-group-widget')).ChipGroupWidget)
