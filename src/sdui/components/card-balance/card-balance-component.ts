import { array, boolean, type EnumMember, enumeration, nested, picklist, record, string } from '../../../records'
import { componentRecord } from '../../engine/component'
import { events } from '../../engine/component-event'
import { styledText } from '../parts/attribute-groups'
import { style } from '../tokens/component-style'

export const CardImageSize = enumeration('CardImageSize', {
  imageWithText: 'image_with_text',
  imageSmall: 'imageSmall',
  imageLarge: 'imageLarge',
})
export type CardImageSize = EnumMember<typeof CardImageSize>

export class CardBalanceComponentAttributes extends record('CardBalanceComponentAttributes', {
  card_title: string,
  card_url: string.optional(),
  card_overlay_url: string.optional(),
  card_overlay_tint_color: string.optional(),
  content_header: string.optional(),
  content_text: string.optional(),
  ...styledText('content_footer'),
  tags: array(string).optional(),
  is_blocked: boolean.optional(),
  has_physical_card: boolean.optional(),
  image_size: picklist(CardImageSize.fallback('imageWithText')).optional(),
}) {}

export class CardBalanceComponent extends componentRecord('CardBalanceComponent', {
  style,
  attributes: nested(CardBalanceComponentAttributes),
  events,
}) {}
