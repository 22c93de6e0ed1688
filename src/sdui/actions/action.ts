import { later, type Readable, record } from '../../records'
import type { ActionsEvent } from './actions-event'

/** The actions that events and other actions hold. */
export const action = later<ActionsEvent>(() => reader)

/** actions-event.ts imports every action, so that none can import it: it names itself here when it is loaded. */
export function readActionsBy(readable: Readable) {
  reader = readable
}
let reader: Readable

/** An action that another one starts when it has succeeded or failed. */
export class FollowUpAction extends record('FollowUpAction', { action }) {}
