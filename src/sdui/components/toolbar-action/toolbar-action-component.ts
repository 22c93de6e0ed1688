import { nested, record, text } from '../../../records'
import { events } from '../../events/component-event'
import { attributes } from '../attribute-groups'
import { style } from '../component-style'

export class ToolbarActionComponentAttributes extends attributes('ToolbarActionComponentAttributes', {
  image_url: text,
  background_color: text.optional(),
}) {}

export class ToolbarActionComponent extends record('ToolbarActionComponent', {
  id: text,
  style,
  attributes: nested(ToolbarActionComponentAttributes),
  events,
}) {}
