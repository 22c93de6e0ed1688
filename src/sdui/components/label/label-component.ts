import { boolean, enumeration, nested, number, record, string } from '../../../records'
import { componentRecord } from '../../engine/component'
import { enumWithDefault, margins, styledText } from '../parts/attribute-groups'

export const LabelComponentOrientation = enumeration('LabelComponentOrientation', ['horizontal', 'vertical'])

export class LabelFooterCellAttributes extends record('LabelFooterCellAttributes', {
  ...styledText('text', 'caption2', 'inkStrong'),
  text: string.default(''),
  left_icon: string.default(''),
  left_icon_tint_color: string.default('inkStrong'),
  left_icon_size: number.default(16),
  left_icon_style: string.default(''),
  has_divider: boolean.default(false),
}) {}

export class LabelComponentAttributes extends record('LabelComponentAttributes', {
  orientation: enumWithDefault(LabelComponentOrientation, 'horizontal'),
  ...styledText('text', 'caption2', 'grayContentA'),
  text: string,
  text_align: string.optional(),
  text_use_html: boolean.default(false),
  text_overflow: string.default('visible'),
  text_bold_color: string.optional(),
  ...styledText('value', 'caption2', 'grayContentA'),
  value: string,
  value_align: string.optional(),
  value_use_html: boolean.default(false),
  value_overflow: string.default('visible'),
  value_bold_color: string.optional(),
  ...margins(number.optional()),
  form_id: string.optional(),
  is_visible: boolean.default(true),
  confirmation_title_text: string.optional(),
  ...styledText('disclaimer_text'),
  label_type: string.default('double'),
  label_footer_cell: nested(LabelFooterCellAttributes).optional(),
  has_divider: boolean.default(false),
}) {}

export class LabelComponent extends componentRecord('LabelComponent', {
  attributes: nested(LabelComponentAttributes),
}) {}
