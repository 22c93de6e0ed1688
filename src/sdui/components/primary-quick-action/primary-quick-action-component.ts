import { boolean, decoration, enumeration, nested, record, string } from '../../../records'
import { componentRecord } from '../../engine/component'
import { events } from '../../engine/component-event'
import { enumWithDefault } from '../parts/attribute-groups'
import { style } from '../tokens/component-style'

export const PrimaryQuickActionImageType = enumeration('PrimaryQuickActionImageType', ['icon', 'avatar'])

export class PrimaryQuickActionComponentAttributes extends record('PrimaryQuickActionComponentAttributes', {
  text: string,
  image_url: decoration,
  direction_mode: string,
  text_color: string.optional(),
  image_type: enumWithDefault(PrimaryQuickActionImageType, 'icon'),
  show_indicator: boolean.optional(),
  indicator_color: string.optional(),
  image_color: string.optional(),
  image_background_color: string.optional(),
  is_enabled: boolean.default(true),
}) {}

export class PrimaryQuickActionComponent extends componentRecord('PrimaryQuickActionComponent', {
  style,
  attributes: nested(PrimaryQuickActionComponentAttributes),
  events,
}) {}
