import { anything, enumeration, flag, integer, list, nested, oneOf, real, record, text } from '../../../records'
import { ComponentEvent, events } from '../../events/component-event'
import { formField, paddings, styledText } from '../attribute-groups'
import { componentRecord } from '../component'

export const ChipViewAttrsGradientType = enumeration('ChipViewAttrsGradientType', ['gradientPay'])

export class ChipItem extends record('ChipItem', {
  text,
  value: anything,
  event: nested(ComponentEvent).optional(),
  ...styledText('subtitle_text'),
  toggled: flag.or(false),
  selectable: flag.or(false),
  icon: text.optional(),
  gradient: oneOf(ChipViewAttrsGradientType.readOr('gradientPay')).optional(),
  size: text.optional(),
  ...paddings(real.optional()),
  view_padding: real.or(8),
}) {}

export class ChipGroupComponentAttributes extends record('ChipGroupComponentAttributes', {
  ...formField,
  form_id: text.optional(),
  mode: text.or('single'),
  chips: list(nested(ChipItem)).or([]),
  selected_text_color: text.optional(),
  selected_text_style: text.optional(),
  unselected_text_color: text.optional(),
  border_color: text.optional(),
  unselected_text_style: text.optional(),
  horizontal_padding: real.or(0),
  vertical_padding: real.or(0),
  is_grid_view: flag.or(false),
  axis_count: integer.optional(),
  aspect_ratio: real.optional(),
  cross_axis_spacing: real.or(0),
  main_axis_spacing: real.or(0),
  shrink_wrap: flag.or(false),
  is_filterable: flag.or(true),
}) {}

export class ChipGroupComponent extends componentRecord('ChipGroupComponent', {
  attributes: nested(ChipGroupComponentAttributes),
  events,
}) {}
