import { enumeration, flag, nested, oneOf, record, text } from '../../../records'
import { events } from '../../events/component-event'
import { memberOr, styledText } from '../attribute-groups'
import { componentRecord } from '../component'
import { style } from '../component-style'

export const PayButtonSize = enumeration('PayButtonSize', ['xsmall', 'small', 'medium', 'large', 'xlarge'])
export const IconPosition = enumeration('IconPosition', { start: 'START', end: 'END' })

export class FlexibleButtonComponentAttributes extends record('FlexibleButtonComponentAttributes', {
  icon: text,
  ...styledText('text'),
  text,
  background_color: text.optional(),
  button_size: oneOf(PayButtonSize.readOr('small')).optional(),
  is_button_enabled: flag.optional(),
  icon_position: memberOr(IconPosition, 'end'),
}) {}

export class FlexibleButtonComponent extends componentRecord('FlexibleButtonComponent', {
  style,
  attributes: nested(FlexibleButtonComponentAttributes),
  events,
}) {}
