export { ToolbarComponent as Component } from './toolbar-component'
export { SduiToolbarView as Widget } from './toolbar-widget'
