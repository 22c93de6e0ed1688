import { inputWidget } from '../parts/input-widget'

export { CollapsableContainerComponent as Component } from './collapsable-container-component'
export const Widget = inputWidget(
  async () => (await import('./collapsable-container-widget')).CollapsableContainerWidget,
)
