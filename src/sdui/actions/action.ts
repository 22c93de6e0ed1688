import { lazy, record, type Schema } from '../../records'
import type { ActionsEvent } from './actions-event'

/** The actions that events and other actions hold. */
export const action = lazy<ActionsEvent>(() => reader)

/** actions-event.ts imports every action, so that none can import it: it names itself here when it is loaded. */
export function setActionSchema(readable: Schema) {
  reader = readable
}
let reader: Schema

/** An action that another one starts when it has succeeded or failed. */
export class FollowUpAction extends record('FollowUpAction', { action }) {}
