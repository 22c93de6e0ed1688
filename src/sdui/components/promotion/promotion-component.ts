import { flag, nested, record, text } from '../../../records'
import { events } from '../../events/component-event'
import { componentRecord } from '../component'
import { style } from '../component-style'

export class PromotionComponentAttributes extends record('PromotionComponentAttributes', {
  image_url: text.optional(),
  button_image_url: text.optional(),
  title: text.optional(),
  description: text.optional(),
  action_text: text.optional(),
  show_progress: flag.or(false),
}) {}

export class PromotionComponent extends componentRecord('PromotionComponent', {
  style,
  attributes: nested(PromotionComponentAttributes),
  events,
}) {}
