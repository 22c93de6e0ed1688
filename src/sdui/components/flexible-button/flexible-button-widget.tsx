import { DsButton } from '../../../design-system/button/ds-button'
import { CachedUrlImage } from '../../../design-system/image/cached-url-image'
import { sduiColor } from '../../tokens/sdui-color'
import { sduiStyleOf } from '../../tokens/sdui-style-of'
import { useSdui } from '../../use-sdui'
import type { WidgetProps } from '../../widget-props'
import type { FlexibleButtonComponent } from './flexible-button-component'
import styles from './flexible-button-widget.module.css'

/** A small button with a picture, by itself or in the middle of its line. */
export function FlexibleButtonWidget({ id, attributes, events, style }: WidgetProps<FlexibleButtonComponent>) {
  const { isCentred } = sduiStyleOf(looks, style, 'mainButton')
  const press = useSdui().handlerOf(events, isCentred ? id : undefined, 'click', id)
  const { button_size = 'small', background_color, icon, icon_position, is_button_enabled = true } = attributes
  const ink = sduiColor(attributes.text_color, 'primaryA')

  return (
    <div className={isCentred ? styles.centred : undefined} data-palette="light">
      <DsButton
        size={button_size}
        icon={icon ? <CachedUrlImage url={icon} width={20} height={20} color={ink} /> : undefined}
        iconFirst={icon_position === 'start'}
        backgroundColor={sduiColor(background_color, 'brandB')}
        textColor={ink}
        disabled={!is_button_enabled}
        onPress={press}
      >
        {attributes.text}
      </DsButton>
    </div>
  )
}

const looks = { mainButton: { isCentred: false }, centerFlexibleButton: { isCentred: true } }
