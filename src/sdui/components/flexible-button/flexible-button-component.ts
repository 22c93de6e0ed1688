import { boolean, decoration, enumeration, nested, picklist, record, string } from '../../../records'
import { componentRecord } from '../../engine/component'
import { events } from '../../engine/component-event'
import { enumWithDefault, styledText } from '../parts/attribute-groups'
import { style } from '../tokens/component-style'

export const PayButtonSize = enumeration('PayButtonSize', ['xsmall', 'small', 'medium', 'large', 'xlarge'])
export const IconPosition = enumeration('IconPosition', { start: 'START', end: 'END' })

export class FlexibleButtonComponentAttributes extends record('FlexibleButtonComponentAttributes', {
  icon: decoration,
  ...styledText('text'),
  text: string,
  background_color: string.optional(),
  button_size: picklist(PayButtonSize.fallback('small')).optional(),
  is_button_enabled: boolean.optional(),
  icon_position: enumWithDefault(IconPosition, 'end'),
}) {}

export class FlexibleButtonComponent extends componentRecord('FlexibleButtonComponent', {
  style,
  attributes: nested(FlexibleButtonComponentAttributes),
  events,
}) {}
