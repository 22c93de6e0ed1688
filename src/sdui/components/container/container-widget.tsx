import type { WidgetProps } from '../../engine/widget-props'
import { CloseBarPageWidget } from './close-bar-page-widget'
import { ContainerBoxWidget } from './container-box-widget'
import type { ContainerComponent } from './container-component'
import { ContainerPageWidget } from './container-page-widget'

/** The backend uses this component type for three purposes: a page with a toolbar, a page with a close button, and a card. */
export function ContainerWidget(container: WidgetProps<ContainerComponent>) {
  if (container.toolbar) return <ContainerPageWidget {...container} toolbar={container.toolbar} />
  if (container.attributes.needs_vertical_container) return <CloseBarPageWidget {...container} />
  return <ContainerBoxWidget {...container} />
}
