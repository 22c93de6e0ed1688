import { useStore } from 'zustand'
import { DsButton } from '../../../design-system/button/ds-button'
import { CachedUrlImage } from '../../../design-system/image/cached-url-image'
import { isValidForm } from '../../forms/sdui-form-state'
import { useFormField } from '../../forms/use-form-field'
import { margins } from '../../tokens/insets'
import { sduiColor } from '../../tokens/sdui-color'
import { useSdui } from '../../use-sdui'
import type { WidgetProps } from '../../widget-props'
import type { ButtonComponent, ButtonComponentAttributes } from './button-component'

export function ButtonWidget({ id, attributes, events }: WidgetProps<ButtonComponent>) {
  const press = useSdui().handlerOf(events, id)
  if (attributes.form_id) return <FormButton id={id} attributes={attributes} events={events} />
  return <Button attributes={attributes} onPress={press} disabled={attributes.button_state === 'disabled'} />
}

/** Only a primary button waits for the form to be valid. Rules may hide the button. */
function FormButton({ id, attributes, events }: WidgetProps<ButtonComponent>) {
  const page = useSdui()
  const [{ visible }, form] = useFormField(id, { form_id: attributes.form_id, is_valid: false }, attributes.text)
  const isValid = useStore(form.fields, isValidForm)
  if (!visible) return null

  const isPrimary = variantOf(attributes.type) === 'primary'
  return (
    <Button
      attributes={attributes}
      disabled={isPrimary ? !isValid : attributes.button_state === 'disabled'}
      onPress={
        attributes.is_form_type
          ? () => form.submit(events.find(({ type }) => type === 'click'))
          : page.handlerOf(events, id)
      }
    />
  )
}

interface ButtonProps {
  readonly attributes: ButtonComponentAttributes
  readonly disabled: boolean
  readonly onPress: (() => unknown) | undefined
}

function Button({ attributes, disabled, onPress }: ButtonProps) {
  const { background_color, disabled_background_color, text_color, icon, size, button_state } = attributes
  const colorOf = (token: string | undefined) => token && sduiColor(token)

  return (
    <div style={margins(attributes)}>
      <DsButton
        variant={variantOf(attributes.type)}
        size={size === 'small' || size === 'medium' ? size : 'large'}
        disabled={disabled}
        cancel={button_state === 'cancel'}
        skeleton={button_state === 'skeleton'}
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
const variantOf = (type: string) =>
  Object.hasOwn(variants, type) ? variants[type as keyof typeof variants] : 'primary'
