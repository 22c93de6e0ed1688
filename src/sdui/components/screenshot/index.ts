export { ScreenshotComponent as Component } from './screenshot-component'
export { SduiScreenshotView as Widget } from './screenshot-widget'
