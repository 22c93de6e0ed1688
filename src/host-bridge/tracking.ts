import { callHost } from './call-host'
import { AnalyticsEvent, hostCalls } from './host-calls'

/** Reports what the user does: an event name that begins with "ZELP_", and its properties in their order. */
export const track = (event: string, params?: Readonly<Record<string, string>>) =>
  callHost(hostCalls.event, new AnalyticsEvent({ event, params }))
