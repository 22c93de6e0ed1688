import { inputWidget } from '../input-widget'

export { CheckboxComponent as Component } from './checkbox-component'
export const Widget = inputWidget('CheckboxWidget')
