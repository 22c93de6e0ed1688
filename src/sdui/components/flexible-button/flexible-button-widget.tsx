import { DsButton } from '../../../design-system/button/ds-button'
import { CachedUrlImage } from '../../../design-system/image/cached-url-image'
import { useSdui } from '../../engine/use-sdui'
import type { WidgetProps } from '../../engine/widget-props'
import { getSduiStyle } from '../tokens/get-sdui-style'
import { sduiColor } from '../tokens/sdui-color'
import type { FlexibleButtonComponent } from './flexible-button-component'
import styles from './flexible-button-widget.module.css'

/** A small button with an icon, optionally centered. */
export function FlexibleButtonWidget({ id, attributes, events, style }: WidgetProps<FlexibleButtonComponent>) {
  const { isCentered } = getSduiStyle(styleVariants, style, 'mainButton')
  const press = useSdui().getHandler({ id: isCentered ? id : undefined, attributes, events }, { key: id })
  const { button_size = 'small', background_color, icon, icon_position, is_button_enabled = true } = attributes
  const textColor = sduiColor(attributes.text_color, 'primaryA')

  return (
    <div className={isCentered ? styles.centered : undefined} data-palette="light">
      <DsButton
        size={button_size}
        icon={icon ? <CachedUrlImage url={icon} width={20} height={20} color={textColor} /> : undefined}
        iconFirst={icon_position === 'start'}
        backgroundColor={sduiColor(background_color, 'brandB')}
        textColor={textColor}
        disabled={!is_button_enabled}
        onPress={press}
      >
        {attributes.text}
      </DsButton>
    </div>
  )
}

const styleVariants = { mainButton: { isCentered: false }, centerFlexibleButton: { isCentered: true } }
