import { nested, record, text } from '../records'
import { ComponentEvent } from './events/component-event'

/** One message of a page's realtime stream. */
export class SduiRealtimeStatus extends record('SduiRealtimeStatus', {
  state: text,
  params: nested(ComponentEvent).optional(),
}) {}
