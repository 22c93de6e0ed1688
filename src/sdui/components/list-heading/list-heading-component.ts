import { nested, record, string } from '../../../records'
import { componentRecord } from '../../engine/component'
import { events } from '../../engine/component-event'
import { style } from '../tokens/component-style'

export class ListHeadingComponentAttributes extends record('ListHeadingComponentAttributes', {
  title: string,
  list_heading_style: string.optional(),
  list_heading_type: string.optional(),
  subtitle: string.optional(),
  button_text: string.optional(),
}) {}

export class ListHeadingComponent extends componentRecord('ListHeadingComponent', {
  attributes: nested(ListHeadingComponentAttributes),
  style: style.optional(),
  events,
}) {}
