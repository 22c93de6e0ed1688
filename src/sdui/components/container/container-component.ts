import { enumeration, flag, list, nested, oneOf, real, record, text } from '../../../records'
import { events } from '../../events/component-event'
import { margins, paddings } from '../attribute-groups'
import { type ComponentConfig, component, componentRecord, components, within } from '../component'
import { style } from '../component-style'
import { ContainerModal } from './container-modal'

export const ShapeType = enumeration('ShapeType', ['curved'])

export class CurvedShapeAttributes extends record('CurvedShapeAttributes', {
  x1_proportion: real.optional(),
  y1_proportion: real.optional(),
  stroke_width: real.optional(),
  curved_color: text.optional(),
}) {}

export class ContainerBackgroundShape extends record('ContainerBackgroundShape', {
  type: oneOf(ShapeType.readOr('curved')),
  height: real,
  color: text,
  width: real.optional(),
  common_attributes: nested(CurvedShapeAttributes).optional(),
}) {}

export class ContainerComponentAttributes extends record('ContainerComponentAttributes', {
  form_id: text.or(''),
  background_color: text.optional(),
  has_shadow: flag.or(true),
  shadow_type: text.or('elevatedHard'),
  ...margins(real.optional()),
  ...paddings(real.optional()),
  content_background_color: text.optional(),
  collapsable_background_color: text.optional(),
  pull_to_refresh: flag.or(false),
  orientation: text.or('vertical'),
  background_shape: nested(ContainerBackgroundShape).optional(),
  box_border_color: text.optional(),
  needs_vertical_container: flag.or(false),
  status_bar_brightness: text.or('light'),
  is_fixed_close_icon: flag.or(false),
  card_corner_radius: real.optional(),
}) {}

export class ContainerComponent extends componentRecord('ContainerComponent', {
  type: text,
  style,
  attributes: nested(ContainerComponentAttributes),
  content: components,
  events,
  footer: components.optional(),
  toolbar: component.optional(),
  modals: list(nested(ContainerModal)).optional(),
  close_bar: component.optional(),
}) {}

/** The sheets that a page brings along. */
export function* modalsOf(root: ComponentConfig): Generator<ContainerModal> {
  for (const component of within(root)) if (component instanceof ContainerComponent) yield* component.modals ?? []
}
