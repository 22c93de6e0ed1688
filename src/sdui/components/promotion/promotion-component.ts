import { flag, nested, record, text } from '../../../records'
import { events } from '../../events/component-event'
import { attributes } from '../attribute-groups'
import { style } from '../component-style'

export class PromotionComponentAttributes extends attributes('PromotionComponentAttributes', {
  image_url: text.optional(),
  button_image_url: text.optional(),
  title: text.optional(),
  description: text.optional(),
  action_text: text.optional(),
  show_progress: flag.or(false),
}) {}

export class PromotionComponent extends record('PromotionComponent', {
  id: text,
  style,
  attributes: nested(PromotionComponentAttributes),
  events,
}) {}
