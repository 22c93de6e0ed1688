import { nested, record, text } from '../../../records'
import { events } from '../../events/component-event'
import { componentRecord } from '../component'
import { style } from '../component-style'

export class ToolbarActionComponentAttributes extends record('ToolbarActionComponentAttributes', {
  image_url: text,
  background_color: text.optional(),
}) {}

export class ToolbarActionComponent extends componentRecord('ToolbarActionComponent', {
  style,
  attributes: nested(ToolbarActionComponentAttributes),
  events,
}) {}
