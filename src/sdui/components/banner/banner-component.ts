import { boolean, nested, record, string } from '../../../records'
import { componentRecord } from '../../engine/component'
import { events } from '../../engine/component-event'
import { style } from '../tokens/component-style'

export class BannerComponentAttributes extends record('BannerComponentAttributes', {
  animated_transition: boolean,
  background_color: string,
  text_color: string,
  action_text: string,
  action_text_color: string,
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
