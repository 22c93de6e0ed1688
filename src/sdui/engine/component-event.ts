import { array, dictionary, type EnumMember, enumeration, nested, picklist, record, string } from '../../records'
import { action } from './action'

export const EventType = enumeration('EventType', [
  'click',
  'show',
  'abandon',
  'swipe',
  'success',
  'failure',
  'scroll',
  'viewed',
  'onchanged',
])
export type EventType = EnumMember<typeof EventType>

export class EventAnalytics extends record('EventAnalytics', {
  name: string.optional(),
  params: dictionary(string).optional(),
}) {}

/** An event such as a click, with the action to run and the analytics to track. */
export class ComponentEvent extends record('ComponentEvent', {
  type: picklist(EventType).default('click'),
  analytics: nested(EventAnalytics).optional(),
  action: action.optional(),
}) {}

export const events = array(nested(ComponentEvent)).default([])

export const findEvent = (events: readonly ComponentEvent[], type: EventType = 'click') =>
  events.find(event => event.type === type)
