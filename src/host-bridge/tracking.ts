import { callHost } from './call-host'
import { AnalyticsEvent, hostCalls } from './host-calls'

export const track = (event: string, params?: Readonly<Record<string, string>>) =>
  callHost(hostCalls.event, new AnalyticsEvent({ event, params }))
