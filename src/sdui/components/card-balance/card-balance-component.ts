import { enumeration, flag, list, type MemberOf, nested, oneOf, record, text } from '../../../records'
import { events } from '../../events/component-event'
import { styledText } from '../attribute-groups'
import { componentRecord } from '../component'
import { style } from '../component-style'

export const CardImageSize = enumeration('CardImageSize', {
  imageWithText: 'image_with_text',
  imageSmall: 'imageSmall',
  imageLarge: 'imageLarge',
})
export type CardImageSize = MemberOf<typeof CardImageSize>

export class CardBalanceComponentAttributes extends record('CardBalanceComponentAttributes', {
  card_title: text,
  card_url: text.optional(),
  card_overlay_url: text.optional(),
  card_overlay_tint_color: text.optional(),
  content_header: text.optional(),
  content_text: text.optional(),
  ...styledText('content_footer'),
  tags: list(text).optional(),
  is_blocked: flag.optional(),
  has_physical_card: flag.optional(),
  image_size: oneOf(CardImageSize.readOr('imageWithText')).optional(),
}) {}

export class CardBalanceComponent extends componentRecord('CardBalanceComponent', {
  style,
  attributes: nested(CardBalanceComponentAttributes),
  events,
}) {}
