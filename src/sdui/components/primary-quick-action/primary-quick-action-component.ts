import { enumeration, flag, nested, oneOf, record, text } from '../../../records'
import { events } from '../../events/component-event'
import { attributes } from '../attribute-groups'
import { style } from '../component-style'

export const PrimaryQuickActionImageType = enumeration('PrimaryQuickActionImageType', ['icon', 'avatar'])

export class PrimaryQuickActionComponentAttributes extends attributes('PrimaryQuickActionComponentAttributes', {
  text,
  image_url: text,
  direction_mode: text,
  text_color: text.optional(),
  image_type: oneOf(PrimaryQuickActionImageType).or('icon'),
  show_indicator: flag.optional(),
  indicator_color: text.optional(),
  image_color: text.optional(),
  image_background_color: text.optional(),
  is_enabled: flag.or(true),
}) {}

export class PrimaryQuickActionComponent extends record('PrimaryQuickActionComponent', {
  id: text,
  style,
  attributes: nested(PrimaryQuickActionComponentAttributes),
  events,
}) {}
