import { nested, number, record, string } from '../../../records'
import { componentRecord, components } from '../../engine/component'
import { events } from '../../engine/component-event'
import { margins, paddings, styledText } from '../parts/attribute-groups'

export class PromotionBannerComponentAttributes extends record('PromotionBannerComponentAttributes', {
  image_url: string.optional(),
  ...styledText('title'),
  ...margins(number.optional()),
  ...paddings(number.optional()),
  box_fit: string.optional(),
  background_color: string.optional(),
  border_color: string.default('transparent'),
  border_width: number.default(1),
}) {}

export class PromotionBannerComponent extends componentRecord('PromotionBannerComponent', {
  attributes: nested(PromotionBannerComponentAttributes),
  content: components,
  events,
}) {}
