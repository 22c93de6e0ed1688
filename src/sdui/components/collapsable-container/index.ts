import { lazyWidget } from '../parts/lazy-widget'

export { CollapsableContainerComponent as Component } from './collapsable-container-component'
export const Widget = lazyWidget(
  async () => (await import('./collapsable-container-widget')).CollapsableContainerWidget,
)
