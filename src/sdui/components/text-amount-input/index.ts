import { inputWidget } from '../input-widget'

export { TextAmountInputComponent as Component } from './text-amount-input-component'
export const Widget = inputWidget('TextAmountInputWidget')
