import type { WidgetProps } from '../../engine/widget-props'
import type { SpacerComponent } from './spacer-component'

/** Fills the free height of the page, so that the components after it are at the bottom. */
export function SduiSpacerWidget({ attributes: { flex } }: WidgetProps<SpacerComponent>) {
  return <div style={{ flexGrow: flex }} />
}
