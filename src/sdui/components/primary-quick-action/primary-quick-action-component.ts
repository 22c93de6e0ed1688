import { enumeration, flag, nested, record, text } from '../../../records'
import { events } from '../../events/component-event'
import { memberOr } from '../attribute-groups'
import { componentRecord } from '../component'
import { style } from '../component-style'

export const PrimaryQuickActionImageType = enumeration('PrimaryQuickActionImageType', ['icon', 'avatar'])

export class PrimaryQuickActionComponentAttributes extends record('PrimaryQuickActionComponentAttributes', {
  text,
  image_url: text,
  direction_mode: text,
  text_color: text.optional(),
  image_type: memberOr(PrimaryQuickActionImageType, 'icon'),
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
