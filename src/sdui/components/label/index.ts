import { inputWidget } from '../parts/input-widget'

export { LabelComponent as Component } from './label-component'
export const Widget = inputWidget(async () => (await import('./label-widget')).SduiLabelView)
