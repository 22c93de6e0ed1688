import { flag, nested, real, record, text } from '../../../records'
import { styledText } from '../attribute-groups'
import { componentRecord } from '../component'

export class CardInfoImageAttributes extends record('CardInfoImageAttributes', {
  url: text.or(''),
  width: real.or(100),
  height: real.or(100),
}) {}

export class CardInfoCellAttributes extends record('CardInfoCellAttributes', {
  title_text: text.or(''),
  title_text_style: text.or(''),
  title_text_color: text.or(''),
  ...styledText('subtitle_text'),
  subtitle_text: text.or(''),
  ...styledText('middle_text'),
  has_divider: flag.or(false),
  use_title_html_text: flag.or(false),
  use_subtitle_html_text: flag.or(false),
  use_middle_html_text: flag.or(false),
}) {}

/** It has no top padding. */
export class HorizontalCardInfoContainerComponentAttributes extends record(
  'HorizontalCardInfoContainerComponentAttributes',
  {
    image_component_attributes: nested(CardInfoImageAttributes),
    cell_component_attributes: nested(CardInfoCellAttributes),
    background_color: text.or('brandA'),
    border_color: text.or('transparent'),
    left_padding: real.or(16),
    right_padding: real.or(16),
    bottom_padding: real.or(16),
    corner_radius: real.or(16),
  },
) {}

export class HorizontalCardInfoContainerComponent extends componentRecord('HorizontalCardInfoContainerComponent', {
  attributes: nested(HorizontalCardInfoContainerComponentAttributes),
}) {}
