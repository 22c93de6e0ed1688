import { inputWidget } from '../parts/input-widget'

export { RadioGroupComponent as Component } from './radio-group-component'
export const Widget = inputWidget(async () => (await import('./radio-group-widget')).RadioGroupWidget)
