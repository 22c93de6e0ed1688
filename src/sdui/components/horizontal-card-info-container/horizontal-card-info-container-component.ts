import { boolean, nested, number, record, string } from '../../../records'
import { componentRecord } from '../../engine/component'
import { styledText } from '../parts/attribute-groups'

export class CardInfoImageAttributes extends record('CardInfoImageAttributes', {
  url: string.default(''),
  width: number.default(100),
  height: number.default(100),
}) {}

export class CardInfoCellAttributes extends record('CardInfoCellAttributes', {
  title_text: string.default(''),
  title_text_style: string.default(''),
  title_text_color: string.default(''),
  ...styledText('subtitle_text'),
  subtitle_text: string.default(''),
  ...styledText('middle_text'),
  has_divider: boolean.default(false),
  use_title_html_text: boolean.default(false),
  use_subtitle_html_text: boolean.default(false),
  use_middle_html_text: boolean.default(false),
}) {}

export class HorizontalCardInfoContainerComponentAttributes extends record(
  'HorizontalCardInfoContainerComponentAttributes',
  {
    image_component_attributes: nested(CardInfoImageAttributes).default(new CardInfoImageAttributes()),
    cell_component_attributes: nested(CardInfoCellAttributes),
    background_color: string.default('brandA'),
    border_color: string.default('transparent'),
    left_padding: number.default(16),
    right_padding: number.default(16),
    bottom_padding: number.default(16),
    corner_radius: number.default(16),
  },
) {}

export class HorizontalCardInfoContainerComponent extends componentRecord('HorizontalCardInfoContainerComponent', {
  attributes: nested(HorizontalCardInfoContainerComponentAttributes),
}) {}
