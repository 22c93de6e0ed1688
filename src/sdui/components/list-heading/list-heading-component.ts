import { nested, record, text } from '../../../records'
import { events } from '../../events/component-event'
import { componentRecord } from '../component'
import { style } from '../component-style'

export class ListHeadingComponentAttributes extends record('ListHeadingComponentAttributes', {
  title: text,
  list_heading_style: text.optional(),
  list_heading_type: text.optional(),
  subtitle: text.optional(),
  button_text: text.optional(),
}) {}

export class ListHeadingComponent extends componentRecord('ListHeadingComponent', {
  attributes: nested(ListHeadingComponentAttributes),
  style: style.optional(),
  events,
}) {}
