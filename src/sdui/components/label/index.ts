import { lazyWidget } from '../parts/lazy-widget'

export { LabelComponent as Component } from './label-component'
export const Widget = lazyWidget(async () => (await import('./label-widget')).SduiLabelView)
