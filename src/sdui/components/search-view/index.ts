import { lazyWidget } from '../parts/lazy-widget'

export { SearchViewComponent as Component } from './search-view-component'
export const Widget = lazyWidget(async () => (await import('./search-view-widget')).SearchViewWidget)
