import { lazy, record, type Schema } from '../../records'
import type { ActionsEvent } from './actions-event'

/** Schema of a field that contains an action, for example in an event. */
export const action = lazy<ActionsEvent>(() => schema)

/** Called by `actions-event.ts` with the schema of all actions. Importing it here would create a circular import. */
export function setActionSchema(actionSchema: Schema) {
  schema = actionSchema
}
let schema: Schema

/** An action that runs after another one has succeeded or failed. */
export class FollowUpAction extends record('FollowUpAction', { action }) {}
