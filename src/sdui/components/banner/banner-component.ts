import { flag, nested, record, text } from '../../../records'
import { events } from '../../events/component-event'
import { attributes } from '../attribute-groups'
import { style } from '../component-style'

export class BannerComponentAttributes extends attributes('BannerComponentAttributes', {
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

export class BannerComponent extends record('BannerComponent', {
  id: text,
  style,
  attributes: nested(BannerComponentAttributes),
  events,
}) {}
