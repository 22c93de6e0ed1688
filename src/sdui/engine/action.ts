import { logDebug } from '../../host-bridge/logger'
import {
  AnyRecord,
  type Fields,
  fieldsOf,
  getFieldValue,
  getRecordName,
  lazy,
  record,
  type Schema,
} from '../../records'
import type { ActionContext } from './action-context'

/** The base class of all actions. The methods and properties are defaults, and each action overrides those that differ. */
export abstract class Action extends AnyRecord {
  /** Runs the action. The pressed component stays disabled until the returned promise has settled. */
  abstract run(context: ActionContext): unknown

  /** True if the action changes data, for example with a payment. Its button is then disabled while the form is invalid. */
  get changesData(): boolean {
    return actionsIn(this).some(({ changesData }) => changesData)
  }

  /** True if the action can run again when a refetch has changed the "show" event of a component. */
  get isRepeatable(): boolean {
    return false
  }

  /**
   * True if the action opens another page. In a list of actions, it then starts last, because a closed page sends no requests. It doesn't
   * wait for the results of the others.
   */
  get opensPage(): boolean {
    return false
  }

  /** The fields that an option shows and hides. */
  get visibility(): VisibilityLists | undefined {
    return undefined
  }

  /** The formulas to calculate after a change of the field. */
  get formulas(): readonly FieldFormula[] {
    return []
  }

  /** False if the action can't run when the user presses this component. It then isn't a button. Only called outside of forms. */
  isPressable(_componentId: string | undefined): boolean {
    return true
  }

  /** False if a press outside of a form sends no analytics event. */
  get isTracked(): boolean {
    return true
  }

  /** True if the action also runs after its page has closed, such as a message about the result of a payment. */
  get runsAfterClose(): boolean {
    return false
  }

  /** True if the action runs again when the backend repeats the realtime event that contains it. */
  get runsForRepeatedEvent(): boolean {
    return false
  }
}

export interface VisibilityLists {
  readonly show: readonly string[]
  readonly hide: readonly string[]
}

/** A formula such as "{amount} * 2". `target` is the id of the field that shows the result. */
export interface FieldFormula {
  readonly target: string
  readonly input: string
}

/** Logs that an action has no effect, for example because it needs a form. */
export const logUnimplemented = (action: Action) => logDebug(`Unimplemented action: ${getRecordName(action)}`)

/** Creates the base class for an action. */
export const actionRecord = <const F extends Fields>(name: string, fields: F) => record(name, fields, Action)

/** Returns the actions in the fields of a record, for example the one that runs after a successful request. */
const actionsIn = (parent: AnyRecord): readonly Action[] =>
  fieldsOf(parent)
    .flatMap(({ name }) => getFieldValue(parent, name))
    .flatMap(value => (value instanceof Action ? [value] : value instanceof AnyRecord ? actionsIn(value) : []))

/** Schema for a field that contains an action. */
export const action = lazy<Action>(() => schema)

/** Sets the schema of all actions. They import this file, so it can't import them. */
export function setActionSchema(actionSchema: Schema) {
  schema = actionSchema
}
let schema: Schema

/** An action that runs after another one has succeeded or failed. */
export class FollowUpAction extends record('FollowUpAction', { action }) {}
