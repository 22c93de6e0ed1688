import { useStore } from 'zustand'
import { DsButton } from '../../../design-system/button/ds-button'
import { CachedUrlImage } from '../../../design-system/image/cached-url-image'
import { ImageSelectorButton } from '../../../design-system/image-selector-button/image-selector-button'
import type { ComponentEvent } from '../../engine/component-event'
import { useSdui } from '../../engine/use-sdui'
import type { WidgetProps } from '../../engine/widget-props'
import { buttonStateProps, buttonVariant } from '../button/button-widget'
import { sduiColor } from '../tokens/sdui-color'
import { marginStyle } from '../tokens/spacing-style'
import type { DoubleButtonComponent, DoubleButtonItem } from './double-button-component'
import styles from './double-button-widget.module.css'

/** Two buttons in a row or a column. In a form, both submit the form. */
export function DoubleButtonWidget({ id, attributes }: WidgetProps<DoubleButtonComponent>) {
  const sdui = useSdui()
  const { buttons, form_id, is_form_type, orientation, background_color, background_button_color } = attributes
  const form = sdui.form(form_id)
  useStore(form.changes, () => form.isValid) // re-renders when the form becomes valid or invalid
  const canRun = (event: ComponentEvent) => !is_form_type || form.canRun(event)
  /** The key includes the index, because both buttons have the same id. */
  const getHandler = (event: ComponentEvent, button: DoubleButtonItem) => {
    const key = `${id} ${buttons.indexOf(button)}${event === button.eventInfo ? ' info' : ''}`
    return sdui.getHandler(
      { id, events: [event] },
      { type: event.type, key, formId: is_form_type ? form_id : undefined },
    )
  }

  const renderButton = (button: DoubleButtonItem) =>
    button.type === 'payment' ? (
      <ImageSelectorButton
        title={button.text}
        subtitle={button.value}
        image={button.icon && <CachedUrlImage url={button.icon} width={24} height={24} />}
        onPress={canRun(button.event) ? getHandler(button.event, button) : undefined}
        onInfo={button.eventInfo && getHandler(button.eventInfo, button)}
      />
    ) : (
      <DsButton
        variant={buttonVariant(button.type)}
        size={sizeOf(button.button_size)}
        {...buttonStateProps(canRun(button.event) ? button.button_state : 'disabled')}
        textColor={button.button_text_color && sduiColor(button.button_text_color)}
        backgroundColor={background_button_color && sduiColor(background_button_color)}
        onPress={getHandler(button.event, button)}
      >
        {button.text}
      </DsButton>
    )

  const [first, last] = [buttons[0], buttons.length > 1 ? buttons.at(-1) : undefined]
  return (
    <div style={background_color ? { background: sduiColor(background_color) } : undefined}>
      <div
        className={styles.buttons}
        data-row={orientation === 'horizontal' || undefined}
        style={marginStyle(attributes)}
      >
        {first && renderButton(first)}
        {last && renderButton(last)}
      </div>
    </div>
  )
}

const sizes = ['xsmall', 'small', 'medium', 'large', 'xlarge'] as const
const sizeOf = (name: string | undefined) => sizes.find(size => size === name)
