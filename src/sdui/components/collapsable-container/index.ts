export { CollapsableContainerComponent as Component } from './collapsable-container-component'
export { CollapsableContainerWidget as Widget } from './collapsable-container-widget'
