import { DsButton } from '../../../design-system/button/ds-button'
import { CachedUrlImage } from '../../../design-system/image/cached-url-image'
import { ListItem } from '../../../design-system/list-item/list-item'
import { useSdui } from '../../engine/use-sdui'
import type { WidgetProps } from '../../engine/widget-props'
import { textLine } from '../parts/text-line'
import { sduiColor } from '../tokens/sdui-color'
import type { ButtonCellComponent } from './button-cell-component'
import styles from './button-cell-widget.module.css'

/** A list row with a button at the end. */
export function SduiButtonCellView({ id, attributes, events }: WidgetProps<ButtonCellComponent>) {
  const press = useSdui().getHandler({ id, attributes, events })
  const { icon_url, icon_tint_color, button_text, button_background_color, button_text_color } = attributes

  return (
    <ListItem
      size="small"
      divider={false}
      background="transparent"
      leading={
        icon_url && <CachedUrlImage url={icon_url} width={20} height={20} multiplyColor={sduiColor(icon_tint_color)} />
      }
      trailing={
        <span className={styles.button}>
          <DsButton
            size="small"
            backgroundColor={sduiColor(button_background_color)}
            textColor={sduiColor(button_text_color)}
            onPress={press}
          >
            {button_text}
          </DsButton>
        </span>
      }
    >
      {header(attributes)}
      {middle(attributes)}
      {bottom(attributes)}
    </ListItem>
  )
}

const header = textLine('header_text')
const middle = textLine('middle_text')
const bottom = textLine('bottom_text')
