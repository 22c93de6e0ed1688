import { array, boolean, enumeration, nested, number, record, string } from '../../../records'
import { componentRecord, components } from '../../engine/component'
import { events } from '../../engine/component-event'
import { enumWithDefault, formFieldAttributes, margins, paddings, styledText } from '../parts/attribute-groups'

export class CellMiddleTextAttributes extends record('CellMiddleTextAttributes', {
  middle_title: string.default(''),
  middle_title_style: string.default('headline2'),
  middle_title_color: string.default('grayContentA'),
  middle_subtitle: string.default(''),
  middle_subtitle_style: string.default('caption2'),
  middle_subtitle_color: string.default('grayContentA'),
  middle_icon: string.optional(),
  middle_icon_size: number.default(16),
}) {}

export class RichTextSpan extends record('RichTextSpan', {
  text: string,
  is_underline: boolean.default(false),
  text_color: string.default('inkStandard'),
  text_style: string.optional(),
}) {}

export class IconTextContainerAttributes extends record('IconTextContainerAttributes', {
  ...styledText('title_text', 'caption2', 'inkStandard'),
  left_icon: string.optional(),
  left_icon_style: string.optional(),
  left_icon_size: number.optional(),
  left_icon_tint_color: string.optional(),
  background_color: string.default('transparent'),
  ...paddings(number.default(0)),
  border_radius: number.default(8),
}) {}

export const CellComponentRightCustomWidgetType = enumeration('CellComponentRightCustomWidgetType', {
  iconTextContainer: 'icon_text_container',
})

export class CellCustomWidget extends record('CellCustomWidget', {
  type: enumWithDefault(CellComponentRightCustomWidgetType, 'iconTextContainer'),
  common_attributes: nested(IconTextContainerAttributes).optional(),
}) {}

export class CellComponentAttributes extends record('CellComponentAttributes', {
  ...styledText('title_text', 'caption2', 'grayContentA'),
  title_text_align: string.optional(),
  use_title_html_text: boolean.default(false),
  title_text_overflow: string.default('visible'),
  title_text_bold_color: string.optional(),
  ...styledText('subtitle_text', 'caption4', 'grayContentA'),
  subtitle_text_overflow: string.default('visible'),
  subtitle_text_align: string.optional(),
  use_subtitle_html_text: boolean.default(false),
  subtitle_text_bold_color: string.optional(),
  ...styledText('right_header_text', 'caption2', 'grayContentA'),
  right_header_text_align: string.optional(),
  use_right_header_html_text: boolean.default(false),
  right_header_text_bold_color: string.optional(),
  has_divider: boolean.default(true),
  ...styledText('header_text'),
  ...styledText('right_middle_text'),
  ...styledText('middle_text'),
  left_icon: string.optional(),
  left_icon_style: string.optional(),
  left_icon_size: number.optional(),
  left_icon_tint_color: string.optional(),
  is_card: boolean.default(false),
  border_radius: number.default(2),
  ...margins(number.optional()),
  ...paddings(number.optional()),
  ...formFieldAttributes,
  form_id: string.optional(),
  is_required: boolean.default(true),
  value: string.optional(),
  middle_text_attrs: nested(CellMiddleTextAttributes).optional(),
  background_color: string.optional(),
  is_banner_cell: boolean.default(false),
  title_rich_text: array(nested(RichTextSpan)).default([]),
  right_custom_widget: nested(CellCustomWidget).optional(),
}) {}

export class CellComponent extends componentRecord('CellComponent', {
  attributes: nested(CellComponentAttributes),
  actions: components.default([]),
  events,
}) {
  override get rowTexts() {
    const { title_text, header_text, subtitle_text } = this.attributes
    return [title_text, header_text, subtitle_text]
  }
}
