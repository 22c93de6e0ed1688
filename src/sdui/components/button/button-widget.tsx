import type { ComponentProps } from 'react'
import { useStore } from 'zustand'
import { DsButton } from '../../../design-system/button/ds-button'
import { CachedUrlImage } from '../../../design-system/image/cached-url-image'
import { findEvent } from '../../engine/component-event'
import { useFormField } from '../../engine/use-form-field'
import { useSdui } from '../../engine/use-sdui'
import type { WidgetProps } from '../../engine/widget-props'
import { sduiColor } from '../tokens/sdui-color'
import { marginStyle } from '../tokens/spacing-style'
import type { ButtonComponent, ButtonComponentAttributes } from './button-component'

export function ButtonWidget({ id, attributes, events }: WidgetProps<ButtonComponent>) {
  const press = useSdui().getHandler({ id, attributes, events })
  if (attributes.form_id) return <FormButton id={id} attributes={attributes} events={events} onPress={press} />
  return <Button attributes={attributes} state={attributes.button_state} onPress={press} />
}

/** A button in a form. Submit buttons are disabled until the form is valid. */
function FormButton({ id, attributes, events, onPress }: WidgetProps<ButtonComponent> & Pick<ButtonProps, 'onPress'>) {
  const { text, type, is_form_type, button_state } = attributes
  const [{ visible }, form] = useFormField(id, attributes, text, { valid: false })
  const event = findEvent(events)
  const isPrimary = buttonVariant(type) === 'primary'
  const isEnabled = useStore(form.changes, () =>
    isPrimary ? form.isValid : form.canRun(is_form_type ? event : undefined),
  )
  if (!visible) return null

  return (
    <Button
      attributes={attributes}
      state={!isEnabled ? 'disabled' : isPrimary ? 'active' : button_state}
      onPress={onPress}
    />
  )
}

interface ButtonProps {
  readonly attributes: ButtonComponentAttributes
  readonly state: string
  readonly onPress: (() => unknown) | undefined
}

function Button({ attributes, state, onPress }: ButtonProps) {
  const { background_color, disabled_background_color, text_color, icon, size } = attributes
  const colorOf = (token: string | undefined) => token && sduiColor(token)

  return (
    <div style={marginStyle(attributes)}>
      <DsButton
        variant={buttonVariant(attributes.type)}
        size={size === 'small' || size === 'medium' ? size : 'large'}
        {...buttonStateProps(state)}
        icon={icon ? <CachedUrlImage url={icon} width={24} height={24} /> : undefined}
        backgroundColor={colorOf(background_color)}
        disabledBackgroundColor={colorOf(disabled_background_color)}
        textColor={colorOf(text_color)}
        onPress={onPress}
      >
        {attributes.text}
      </DsButton>
    </div>
  )
}

const variants = { secondary: 'secondary', tertiary: 'terciary', label: 'label' } as const
export const buttonVariant = (type: string) =>
  Object.hasOwn(variants, type) ? variants[type as keyof typeof variants] : 'primary'

/** Converts the button state from the backend to props of `DsButton`. */
export const buttonStateProps = (state: string) =>
  ({
    disabled: state === 'disabled',
    destructive: state === 'cancel',
    skeleton: state === 'skeleton',
  }) satisfies Partial<ComponentProps<typeof DsButton>>
