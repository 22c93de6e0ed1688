import { inputWidget } from '../parts/input-widget'

export { ScreenshotComponent as Component } from './screenshot-component'
export const Widget = inputWidget(async () => (await import('./screenshot-widget')).ScreenshotWidget)
