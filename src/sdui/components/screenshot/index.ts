import { inputWidget } from '../input-widget'

export { ScreenshotComponent as Component } from './screenshot-component'
export const Widget = inputWidget('ScreenshotWidget')
