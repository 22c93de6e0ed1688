import { flag, nested, real, record, text } from '../../../records'
import { events } from '../../events/component-event'
import { componentRecord } from '../component'

export class NotificationComponentAttributes extends record('NotificationComponentAttributes', {
  primary_text: text,
  notification_type: text,
  primary_text_style: text.optional(),
  use_html_primary_text: flag.or(false),
  secondary_text: text.optional(),
  start_image: text.optional(),
  start_image_size: real.optional(),
  end_image: text.optional(),
  end_image_size: real.optional(),
  horizontal_margin: real.or(0),
  vertical_margin: real.or(0),
  horizontal_padding: real.optional(),
  vertical_padding: real.optional(),
  background_color: text.optional(),
}) {}

export class NotificationComponent extends componentRecord('NotificationComponent', {
  attributes: nested(NotificationComponentAttributes),
  events,
}) {}
