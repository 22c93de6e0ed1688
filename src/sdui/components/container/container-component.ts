import { array, boolean, decoration, enumeration, nested, number, picklist, record, string } from '../../../records'
import { component, componentRecord, components } from '../../engine/component'
import { events } from '../../engine/component-event'
import { ContainerModal } from '../../engine/container-modal'
import { margins, paddings } from '../parts/attribute-groups'
import { style } from '../tokens/component-style'

export const ShapeType = enumeration('ShapeType', ['curved'])

export class CurvedShapeAttributes extends record('CurvedShapeAttributes', {
  x1_proportion: number.optional(),
  y1_proportion: number.optional(),
  stroke_width: number.optional(),
  curved_color: string.optional(),
}) {}

export class ContainerBackgroundShape extends record('ContainerBackgroundShape', {
  type: picklist(ShapeType.fallback('curved')),
  height: number,
  color: decoration,
  width: number.optional(),
  common_attributes: nested(CurvedShapeAttributes).optional(),
}) {}

export class ContainerComponentAttributes extends record('ContainerComponentAttributes', {
  form_id: string.default(''),
  background_color: string.optional(),
  has_shadow: boolean.default(true),
  shadow_type: string.default('elevatedHard'),
  ...margins(number.optional()),
  ...paddings(number.optional()),
  content_background_color: string.optional(),
  collapsable_background_color: string.optional(),
  pull_to_refresh: boolean.default(false),
  orientation: string.default('vertical'),
  background_shape: nested(ContainerBackgroundShape).optional(),
  box_border_color: string.optional(),
  needs_vertical_container: boolean.default(false),
  status_bar_brightness: string.default('light'),
  is_fixed_close_icon: boolean.default(false),
  card_corner_radius: number.optional(),
}) {}

export class ContainerComponent extends componentRecord('ContainerComponent', {
  type: string,
  style,
  attributes: nested(ContainerComponentAttributes),
  content: components,
  events,
  footer: components.optional(),
  toolbar: component.optional(),
  modals: array(nested(ContainerModal)).optional(),
  close_bar: component.optional(),
}) {
  override get filteredContent() {
    return this.toolbar || this.attributes.needs_vertical_container ? this.content : undefined
  }
}
