import { lazy, record, type Schema } from '../../records'
import type { ActionsEvent } from './actions-event'

/** Schema for an action inside an event or inside another action. */
export const action = lazy<ActionsEvent>(() => schema)

/** Called by actions-event.ts when it loads. Actions can't import the schema from there, because that file imports all actions. */
export function setActionSchema(actionSchema: Schema) {
  schema = actionSchema
}
let schema: Schema

/** An action that runs after another one has succeeded or failed. */
export class FollowUpAction extends record('FollowUpAction', { action }) {}
