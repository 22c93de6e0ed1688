import { flag, nested, record, text } from '../../../records'
import { events } from '../../events/component-event'
import { componentRecord } from '../component'
import { style } from '../component-style'

export class BannerComponentAttributes extends record('BannerComponentAttributes', {
  animated_transition: flag,
  background_color: text,
  text_color: text,
  action_text: text,
  action_text_color: text,
  use_full_width: flag,
  text: text.optional(),
  background_image_url: text.optional(),
  image_url: text.optional(),
}) {}

export class BannerComponent extends componentRecord('BannerComponent', {
  style,
  attributes: nested(BannerComponentAttributes),
  events,
}) {}
