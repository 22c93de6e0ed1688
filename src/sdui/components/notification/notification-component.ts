import { boolean, nested, number, record, string } from '../../../records'
import { componentRecord } from '../../engine/component'
import { events } from '../../engine/component-event'

export class NotificationComponentAttributes extends record('NotificationComponentAttributes', {
  primary_text: string,
  notification_type: string,
  primary_text_style: string.optional(),
  use_html_primary_text: boolean.default(false),
  secondary_text: string.optional(),
  start_image: string.optional(),
  start_image_size: number.optional(),
  end_image: string.optional(),
  end_image_size: number.optional(),
  horizontal_margin: number.default(0),
  vertical_margin: number.default(0),
  horizontal_padding: number.optional(),
  vertical_padding: number.optional(),
  background_color: string.optional(),
}) {}

export class NotificationComponent extends componentRecord('NotificationComponent', {
  attributes: nested(NotificationComponentAttributes),
  events,
}) {}
