import { decoration, nested, record, string } from '../../../records'
import { componentRecord } from '../../engine/component'
import { events } from '../../engine/component-event'
import { style } from '../tokens/component-style'

export class ToolbarActionComponentAttributes extends record('ToolbarActionComponentAttributes', {
  image_url: decoration,
  background_color: string.optional(),
}) {}

export class ToolbarActionComponent extends componentRecord('ToolbarActionComponent', {
  style,
  attributes: nested(ToolbarActionComponentAttributes),
  events,
}) {}
