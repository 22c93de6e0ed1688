import { lazyWidget } from '../parts/lazy-widget'

export { ScreenshotComponent as Component } from './screenshot-component'
export const Widget = lazyWidget(async () => (await import('./screenshot-widget')).ScreenshotWidget)
