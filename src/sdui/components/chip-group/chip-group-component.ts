import {
  array,
  boolean,
  enumeration,
  integer,
  nested,
  number,
  picklist,
  record,
  string,
  unknown,
} from '../../../records'
import { componentRecord } from '../../engine/component'
import { ComponentEvent, events } from '../../engine/component-event'
import { toParameter } from '../../engine/to-parameter'
import { formFieldAttributes, paddings, styledText } from '../parts/attribute-groups'

export const ChipViewAttrsGradientType = enumeration('ChipViewAttrsGradientType', ['gradientPay'])

export class ChipItem extends record('ChipItem', {
  text: string,
  value: unknown,
  event: nested(ComponentEvent).optional(),
  ...styledText('subtitle_text'),
  toggled: boolean.default(false),
  selectable: boolean.default(false),
  icon: string.optional(),
  gradient: picklist(ChipViewAttrsGradientType.fallback('gradientPay')).optional(),
  size: string.optional(),
  ...paddings(number.optional()),
  view_padding: number.default(8),
}) {}

export class ChipGroupComponentAttributes extends record('ChipGroupComponentAttributes', {
  ...formFieldAttributes,
  form_id: string.optional(),
  mode: string.default('single'),
  chips: array(nested(ChipItem)).default([]),
  selected_text_color: string.optional(),
  selected_text_style: string.optional(),
  unselected_text_color: string.optional(),
  border_color: string.optional(),
  unselected_text_style: string.optional(),
  horizontal_padding: number.default(0),
  vertical_padding: number.default(0),
  is_grid_view: boolean.default(false),
  axis_count: integer.optional(),
  aspect_ratio: number.optional(),
  cross_axis_spacing: number.default(0),
  main_axis_spacing: number.default(0),
  shrink_wrap: boolean.default(false),
  is_filterable: boolean.default(true),
}) {}

export class ChipGroupComponent extends componentRecord('ChipGroupComponent', {
  attributes: nested(ChipGroupComponentAttributes),
  events,
}) {
  override get isFilter() {
    return true
  }

  override get initialFilter() {
    const { chips, mode, is_filterable } = this.attributes
    if (!is_filterable) return undefined
    const toggled = chips.filter(({ toggled }) => toggled)
    const selected = mode === 'single' || toggled.length === 0 ? [toggled[0] ?? chips[0]] : toggled
    return selected.flatMap(chip => (chip ? toParameter(chip.value) : []))
  }
}
