export { LabelComponent as Component } from './label-component'
export { SduiLabelView as Widget } from './label-widget'
