import type { WidgetProps } from '../../widget-props'
import type { SpacerComponent } from './spacer-component'

/** Takes its share of the free height, and so pushes what follows to the end of the page. */
export function SduiSpacerWidget({ attributes: { flex } }: WidgetProps<SpacerComponent>) {
  return <div style={{ flexGrow: flex }} />
}
