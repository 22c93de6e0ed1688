import { enumeration, flag, list, nested, real, record, text } from '../../../records'
import { events } from '../../events/component-event'
import { formField, margins, memberOr, paddings, styledText } from '../attribute-groups'
import { componentRecord, components } from '../component'

export class CellMiddleTextAttributes extends record('CellMiddleTextAttributes', {
  middle_title: text.or(''),
  middle_title_style: text.or('headline2'),
  middle_title_color: text.or('grayContentA'),
  middle_subtitle: text.or(''),
  middle_subtitle_style: text.or('caption2'),
  middle_subtitle_color: text.or('grayContentA'),
  middle_icon: text.optional(),
  middle_icon_size: real.or(16),
}) {}

export class RichTextSpan extends record('RichTextSpan', {
  text,
  is_underline: flag.or(false),
  text_color: text.or('inkStandard'),
  text_style: text.optional(),
}) {}

export class IconTextContainerAttributes extends record('IconTextContainerAttributes', {
  ...styledText('title_text', 'caption2', 'inkStandard'),
  left_icon: text.optional(),
  left_icon_style: text.optional(),
  left_icon_size: real.optional(),
  left_icon_tint_color: text.optional(),
  background_color: text.or('transparent'),
  ...paddings(real.or(0)),
  border_radius: real.or(8),
}) {}

export const CellComponentRightCustomWidgetType = enumeration('CellComponentRightCustomWidgetType', {
  iconTextContainer: 'icon_text_container',
})

export class CellCustomWidget extends record('CellCustomWidget', {
  type: memberOr(CellComponentRightCustomWidgetType, 'iconTextContainer'),
  common_attributes: nested(IconTextContainerAttributes).optional(),
}) {}

export class CellComponentAttributes extends record('CellComponentAttributes', {
  ...styledText('title_text', 'caption2', 'grayContentA'),
  title_text_align: text.optional(),
  use_title_html_text: flag.or(false),
  title_text_overflow: text.or('visible'),
  title_text_bold_color: text.optional(),
  ...styledText('subtitle_text', 'caption4', 'grayContentA'),
  subtitle_text_overflow: text.or('visible'),
  subtitle_text_align: text.optional(),
  use_subtitle_html_text: flag.or(false),
  subtitle_text_bold_color: text.optional(),
  ...styledText('right_header_text', 'caption2', 'grayContentA'),
  right_header_text_align: text.optional(),
  use_right_header_html_text: flag.or(false),
  right_header_text_bold_color: text.optional(),
  has_divider: flag.or(true),
  ...styledText('header_text'),
  ...styledText('right_middle_text'),
  ...styledText('middle_text'),
  left_icon: text.optional(),
  left_icon_style: text.optional(),
  left_icon_size: real.optional(),
  left_icon_tint_color: text.optional(),
  is_card: flag.or(false),
  border_radius: real.or(2),
  ...margins(real.optional()),
  ...paddings(real.optional()),
  ...formField,
  form_id: text.optional(),
  is_required: flag.or(true),
  value: text.optional(),
  middle_text_attrs: nested(CellMiddleTextAttributes).optional(),
  background_color: text.optional(),
  is_banner_cell: flag.or(false),
  title_rich_text: list(nested(RichTextSpan)).or([]),
  right_custom_widget: nested(CellCustomWidget).optional(),
}) {}

export class CellComponent extends componentRecord('CellComponent', {
  attributes: nested(CellComponentAttributes),
  actions: components.or([]),
  events,
}) {}
