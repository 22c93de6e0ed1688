import { enumeration, list, type MemberOf, map, nested, oneOf, record, text } from '../../records'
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
export type EventType = MemberOf<typeof EventType>

export class EventAnalytics extends record('EventAnalytics', {
  name: text.optional(),
  params: map(text).optional(),
}) {}

/** When it fires, what it reports, and what it does. */
export class ComponentEvent extends record('ComponentEvent', {
  type: oneOf(EventType).or('click'),
  analytics: nested(EventAnalytics).optional(),
  action: action.optional(),
}) {}

export const events = list(nested(ComponentEvent)).or([])

/** The first event of a type that a component has. */
export const eventOf = (events: readonly ComponentEvent[], type: EventType = 'click') =>
  events.find(event => event.type === type)
