export { ToolbarActionComponent as Component } from './toolbar-action-component'
export { SduiToolbarActionView as Widget } from './toolbar-action-widget'
