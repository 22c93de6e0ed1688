import { inputWidget } from '../parts/input-widget'

export { SearchViewComponent as Component } from './search-view-component'
export const Widget = inputWidget(async () => (await import('./search-view-widget')).SearchViewWidget)
