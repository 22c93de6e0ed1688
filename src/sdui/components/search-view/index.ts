import { inputWidget } from '../input-widget'

export { SearchViewComponent as Component } from './search-view-component'
export const Widget = inputWidget('SearchViewWidget')
