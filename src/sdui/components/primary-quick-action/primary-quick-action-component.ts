import { enumeration, flag, nested, oneOf, record, text } from '../../../records'
import { events } from '../../events/component-event'
import { componentRecord } from '../component'
import { style } from '../component-style'

export const PrimaryQuickActionImageType = enumeration('PrimaryQuickActionImageType', ['icon', 'avatar'])

export class PrimaryQuickActionComponentAttributes extends record('PrimaryQuickActionComponentAttributes', {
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

export class PrimaryQuickActionComponent extends componentRecord('PrimaryQuickActionComponent', {
  style,
  attributes: nested(PrimaryQuickActionComponentAttributes),
  events,
}) {}
