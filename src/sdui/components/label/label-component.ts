import { enumeration, flag, nested, real, record, text } from '../../../records'
import { margins, memberOr, styledText } from '../attribute-groups'
import { componentRecord } from '../component'

export const LabelComponentOrientation = enumeration('LabelComponentOrientation', ['horizontal', 'vertical'])

export class LabelFooterCellAttributes extends record('LabelFooterCellAttributes', {
  ...styledText('text', 'caption2', 'inkStrong'),
  text: text.or(''),
  left_icon: text.or(''),
  left_icon_tint_color: text.or('inkStrong'),
  left_icon_size: real.or(16),
  left_icon_style: text.or(''),
  has_divider: flag.or(false),
}) {}

export class LabelComponentAttributes extends record('LabelComponentAttributes', {
  orientation: memberOr(LabelComponentOrientation, 'horizontal'),
  ...styledText('text', 'caption2', 'grayContentA'),
  text,
  text_align: text.optional(),
  text_use_html: flag.or(false),
  text_overflow: text.or('visible'),
  text_bold_color: text.optional(),
  ...styledText('value', 'caption2', 'grayContentA'),
  value: text,
  value_align: text.optional(),
  value_use_html: flag.or(false),
  value_overflow: text.or('visible'),
  value_bold_color: text.optional(),
  ...margins(real.optional()),
  form_id: text.optional(),
  is_visible: flag.or(true),
  confirmation_title_text: text.optional(),
  ...styledText('disclaimer_text'),
  label_type: text.or('double'),
  label_footer_cell: nested(LabelFooterCellAttributes).optional(),
  has_divider: flag.or(false),
}) {}

export class LabelComponent extends componentRecord('LabelComponent', {
  attributes: nested(LabelComponentAttributes),
}) {}
