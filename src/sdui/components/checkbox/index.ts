import { inputWidget } from '../parts/input-widget'

export { CheckboxComponent as Component } from './checkbox-component'
export const Widget = inputWidget(async () => (await import('./checkbox-widget')).CheckboxWidget)
