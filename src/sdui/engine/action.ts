import { lazy, record, type Schema } from '../../records'
import type { ActionsEvent } from '../page/actions-event'

/** Schema for a field that contains an action. */
export const action = lazy<ActionsEvent>(() => schema)

/** Avoids a circular import: `actions-event.ts` passes its schema to this function. */
export function setActionSchema(actionSchema: Schema) {
  schema = actionSchema
}
let schema: Schema

/** An action that runs after another one has succeeded or failed. */
export class FollowUpAction extends record('FollowUpAction', { action }) {}
