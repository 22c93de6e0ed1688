import { DsIconButton } from '../../../design-system/icon-button/ds-icon-button'
import { useSdui } from '../../engine/use-sdui'
import type { WidgetProps } from '../../engine/widget-props'
import { actionLabel } from '../parts/action-label'
import { SduiIcon } from '../parts/sdui-icon'
import { sduiColor } from '../tokens/sdui-color'
import type { CellActionComponent } from './cell-action-component'

/** A small round button at the end of a list row. */
export function SduiCellActionView({ id, attributes, events }: WidgetProps<CellActionComponent>) {
  const press = useSdui().getHandler({ id, attributes, events })
  const { image_url, right_icon_size: size = 20, background_color } = attributes

  return (
    <DsIconButton
      icon={<SduiIcon url={image_url} size={size} />}
      label={actionLabel(id)}
      size={Math.max(32, size)}
      background={sduiColor(background_color, 'grayContentE')}
      onPress={press}
    />
  )
}
