import { lazy, record, type Schema } from '../../records'
import type { ActionsEvent } from './actions-event'

/** The schema for fields that contain an action, in events and in other actions. */
export const action = lazy<ActionsEvent>(() => schema)

/** Sets the schema when `actions-event.ts` loads. Importing it from there would be circular, because that file imports all actions. */
export function setActionSchema(actionSchema: Schema) {
  schema = actionSchema
}
let schema: Schema

/** An action that runs after another one has succeeded or failed. */
export class FollowUpAction extends record('FollowUpAction', { action }) {}
