import { boolean, nested, record, string } from '../../../records'
import { events } from '../../events/component-event'
import { componentRecord } from '../component'
import { style } from '../component-style'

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
