import { boolean, decoration, nested, record, string } from '../../../records'
import { componentRecord } from '../../engine/component'
import { events } from '../../engine/component-event'
import { style } from '../tokens/component-style'

export class BannerComponentAttributes extends record('BannerComponentAttributes', {
  animated_transition: boolean,
  background_color: decoration,
  text_color: decoration,
  action_text: string,
  action_text_color: decoration,
  use_full_width: boolean,
  text: string.optional(),
  background_image_url: string.optional(),
  image_url: string.optional(),
}) {}

export class BannerComponent extends componentRecord('BannerComponent', {
  style,
  attributes: nested(BannerComponentAttributes),
  events,
}) {}
