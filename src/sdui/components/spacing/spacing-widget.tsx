import type { WidgetProps } from '../../engine/widget-props'
import { getSduiStyle } from '../tokens/get-sdui-style'
import type { SpacingComponent } from './spacing-component'

/** Empty space of a fixed height. */
export function SduiSpacingWidget({ attributes, style }: WidgetProps<SpacingComponent>) {
  return <div style={{ blockSize: attributes?.height ?? getSduiStyle(heights, style, 'mediumSpace') }} />
}

const heights = { extraSmallSpace: 4, smallSpace: 8, mediumSpace: 16, bigSpace: 24 }
