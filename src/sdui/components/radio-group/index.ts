import { inputWidget } from '../input-widget'

export { RadioGroupComponent as Component } from './radio-group-component'
export const Widget = inputWidget('RadioGroupWidget')
