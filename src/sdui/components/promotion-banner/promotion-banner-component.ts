import { nested, number, record, string } from '../../../records'
import { events } from '../../events/component-event'
import { margins, paddings, styledText } from '../attribute-groups'
import { componentRecord, components } from '../component'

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
