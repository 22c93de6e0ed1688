import { array, dictionary, type EnumMember, enumeration, nested, picklist, record, string } from '../../records'
import { action } from '../actions/action'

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

/** When it fires, what it reports, and what it does. */
export class ComponentEvent extends record('ComponentEvent', {
  type: picklist(EventType).default('click'),
  analytics: nested(EventAnalytics).optional(),
  action: action.optional(),
}) {}

export const events = array(nested(ComponentEvent)).default([])

/** The first event of a type that a component has. */
export const eventOf = (events: readonly ComponentEvent[], type: EventType = 'click') =>
  events.find(event => event.type === type)
