import { nested, record, string } from '../../../records'
import { events } from '../../events/component-event'
import { componentRecord } from '../component'
import { style } from '../component-style'

export class ToolbarActionComponentAttributes extends record('ToolbarActionComponentAttributes', {
  image_url: string,
  background_color: string.optional(),
}) {}

export class ToolbarActionComponent extends componentRecord('ToolbarActionComponent', {
  style,
  attributes: nested(ToolbarActionComponentAttributes),
  events,
}) {}
