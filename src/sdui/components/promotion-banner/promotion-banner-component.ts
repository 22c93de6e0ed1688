import { nested, real, record, text } from '../../../records'
import { events } from '../../events/component-event'
import { margins, paddings, styledText } from '../attribute-groups'
import { componentRecord, components } from '../component'

export class PromotionBannerComponentAttributes extends record('PromotionBannerComponentAttributes', {
  image_url: text.optional(),
  ...styledText('title'),
  ...margins(real.optional()),
  ...paddings(real.optional()),
  box_fit: text.optional(),
  background_color: text.optional(),
  border_color: text.or('transparent'),
  border_width: real.or(1),
}) {}

export class PromotionBannerComponent extends componentRecord('PromotionBannerComponent', {
  attributes: nested(PromotionBannerComponentAttributes),
  content: components,
  events,
}) {}
