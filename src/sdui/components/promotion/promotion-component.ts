import { boolean, nested, record, string } from '../../../records'
import { componentRecord } from '../../engine/component'
import { events } from '../../engine/component-event'
import { style } from '../tokens/component-style'

export class PromotionComponentAttributes extends record('PromotionComponentAttributes', {
  image_url: string.optional(),
  button_image_url: string.optional(),
  title: string.optional(),
  description: string.optional(),
  action_text: string.optional(),
  show_progress: boolean.default(false),
}) {}

export class PromotionComponent extends componentRecord('PromotionComponent', {
  style,
  attributes: nested(PromotionComponentAttributes),
  events,
}) {}
