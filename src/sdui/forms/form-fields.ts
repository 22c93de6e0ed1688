import { createStore } from 'zustand/vanilla'
import { equals } from '../../records'
import type { ComponentEvent } from '../events/component-event'
import { scopesFrom } from '../page/scopes'

export interface FieldValue {
  readonly value: unknown
  /** The text that the user sees for the value, for analytics. */
  readonly text: string
  readonly valid: boolean
}

/** The properties of a field that its component defines. */
export interface FieldConfig extends FieldValue {
  readonly visible: boolean
  readonly attributes: object
  /** Converts the result of a formula to a value of the field. By default, the field shows it as a formatted amount. */
  readonly fromAmount?: (amount: number) => FieldChange
  /** Validates a value that the user has entered. Returns `undefined` if the value is no longer one of the options. Only inputs have it. */
  readonly validate?: (value: unknown) => boolean | undefined
  /** The user types the value. Unlike a switch, the field isn't reset if the backend rejects a mutation that the change has started. */
  readonly textInput?: boolean
  /** Returns the events that run when the field gets the value. */
  readonly eventsOf?: (value: unknown) => readonly (ComponentEvent | undefined)[]
  /** The initial value runs its event, as if the user had entered it. */
  readonly runsOnMount?: boolean
}

/** The state of a component that has an id in a form: an input, or a text that actions can fill in, show or hide. */
export interface FormField extends FieldValue {
  readonly scope: string
  readonly config: FieldConfig
  readonly visible: boolean
  /** Restored when the field is hidden. */
  readonly initial: FieldValue
  /** True if the value is the result of a formula. */
  readonly isComputed?: boolean
  readonly choice?: Choice
}

/** A value set by the user, with the previous one in case the backend rejects the mutation that the new value starts. */
export interface Choice extends FieldValue {
  /** Ids of the fields that the choice has shown or hidden. */
  readonly toggled?: readonly string[]
  readonly previous?: Choice
  isRejected?: boolean
}

export interface FieldChange {
  readonly value: unknown
  readonly valid?: boolean
  readonly text?: string
  /** Ids of the fields to show or hide. */
  readonly toggled?: readonly string[]
  readonly event?: ComponentEvent
  /** The event of the option that was selected before. */
  readonly previousEvent?: ComponentEvent
}

export function createField(config: FieldConfig, scope: string): FormField {
  const { value, text, valid, visible } = config
  const initial = { value, text, valid }
  return { ...initial, initial, visible, config, scope }
}

/** Returns the events of the current value. */
export const eventsOf = (field: FormField | undefined) => field?.config.eventsOf?.(field.value) ?? []

/** True if the user has changed the field, and no formula has replaced that value since. */
export const isEdited = (field: FormField | undefined) =>
  field !== undefined && !field.isComputed && !equals(field.value, field.config.value)

type Fields = ReadonlyMap<string, FormField>

/** All fields with the same form id on a page, grouped by the scope of their components. */
export class FormFields {
  /** Notifies subscribers of every change. The state itself is empty. */
  readonly changes = createStore(() => ({}))
  private readonly fieldsByScope = new Map<string, Map<string, FormField>>()
  /** Scopes in which the user has changed a field, the latest first. */
  private editedScopes: ReadonlySet<string> = new Set()
  private readonly requiredFields = new Set<{ readonly scope: string; readonly id: string }>()

  fieldsIn(scope: string): Fields {
    return this.fieldsByScope.get(scope) ?? noFields
  }

  /** Doesn't notify subscribers, so that several fields can change at once: call `notify` afterwards. */
  set(id: string, field: FormField) {
    this.fieldsByScope.set(field.scope, (this.fieldsByScope.get(field.scope) ?? new Map()).set(id, field))
    this.views.clear()
  }

  setByUser(id: string, field: FormField) {
    this.editedScopes = new Set([field.scope, ...this.editedScopes])
    this.set(id, field)
  }

  /** Removes fields by their path, which is their scope followed by their id. Returns the removed ids. */
  remove(isRemoved: (path: string) => boolean): readonly string[] {
    const ids = Array.from(this.fieldsByScope, ([scope, fields]) =>
      Array.from(fields.keys()).filter(id => isRemoved(scope + id) && fields.delete(id)),
    )
    this.scheduleNotify()
    return ids.flat()
  }

  /** Makes the field required until the returned function is called. */
  require(scope: string, id: string): () => void {
    const field = { scope, id }
    this.requiredFields.add(field)
    this.scheduleNotify()
    return () => {
      this.requiredFields.delete(field)
      this.scheduleNotify()
    }
  }

  /** Returns the fields that a component in the scope can use, and whether a button in the scope may submit the form. */
  viewFrom(scope: string): ScopeView {
    const cached = this.views.get(scope)
    if (cached) return cached
    const resolved = this.resolveFields(scope)
    const view = { fields: resolved.fields, isValid: this.validate(resolved) }
    this.views.set(scope, view)
    return view
  }
  private readonly views = new Map<string, ScopeView>()

  /**
   * Chooses between fields with the same id: the field in the nearest scope, then the most recently edited one, then the first. An input
   * takes precedence over a component that only shows a value.
   */
  private resolveFields(scope: string): ResolvedFields {
    const fields = new Map<string, FormField>()
    const excludedScopes = new Set<string>()
    const isRelated = (other: string) => other.startsWith(scope) || scope.startsWith(other)

    for (const other of scopesFrom(scope, [...this.editedScopes, ...this.fieldsByScope.keys()])) {
      const isDuplicateInput = ([id, { config }]: [string, FormField]) => {
        const nearer = fields.get(id)
        return config.validate && nearer?.config.validate && isRelated(nearer.scope) && !other.startsWith(nearer.scope)
      }
      // A sibling card with equal inputs may belong to another payee, so none of its values may be sent from this scope.
      if (!isRelated(other) && [...this.fieldsIn(other)].some(isDuplicateInput)) {
        excludedScopes.add(other)
        continue
      }
      for (const [id, field] of this.fieldsIn(other)) {
        const nearer = fields.get(id)?.config
        if (!nearer || (field.config.validate && !nearer.validate)) fields.set(id, field)
      }
    }
    return { fields, excludedScopes }
  }

  /** True if all required fields are valid or hidden. Required fields that aren't used in the scope don't count. */
  private validate({ fields, excludedScopes }: ResolvedFields) {
    return Array.from(this.requiredFields).every(({ scope, id }) => {
      const isUsed = !excludedScopes.has(scope) && (fields.get(id)?.scope ?? scope) === scope
      const field = this.fieldsIn(scope).get(id)
      return !isUsed || (field !== undefined && (field.valid || !field.visible))
    })
  }

  notify = () => {
    this.views.clear()
    this.changes.setState({})
  }

  /** Runs a task and notifies subscribers once after the current React commit, which may add or remove hundreds of fields. */
  scheduleNotify(task: () => unknown = this.notify) {
    this.views.clear()
    if (this.scheduledTasks.size === 0) {
      this.scheduledTasks.add(this.notify)
      queueMicrotask(() => {
        const tasks = this.scheduledTasks
        this.scheduledTasks = new Set()
        for (const task of tasks) task()
      })
    }
    this.scheduledTasks.add(task)
  }
  private scheduledTasks = new Set<() => unknown>()
}

interface ScopeView {
  readonly fields: Fields
  readonly isValid: boolean
}

interface ResolvedFields {
  readonly fields: Fields
  readonly excludedScopes: ReadonlySet<string>
}

const noFields: Fields = new Map()
