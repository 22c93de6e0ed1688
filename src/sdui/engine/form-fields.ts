import { createStore } from 'zustand/vanilla'
import { equals } from '../../records'
import type { ComponentEvent } from './component-event'
import { sortScopes } from './scopes'

export interface FieldValue {
  readonly value: unknown
  /** The value as text, for analytics events. */
  readonly text: string
  readonly valid: boolean
}

/** The initial value and the behavior of a form field. */
export interface FieldConfig extends FieldValue {
  readonly visible: boolean
  readonly attributes: object
  /** Converts the result of a formula to a value of this field. Default: a formatted amount such as "$105.00". */
  readonly fromAmount?: (amount: number) => Pick<FieldChange, 'value' | 'event'>
  /**
   * Returns whether a value is valid. Required for all inputs, because it distinguishes them from other fields, such as labels.
   *
   * If it returns `undefined` after a refetch, the value that the user has entered is discarded. Use this for values that are no longer among
   * the options.
   */
  readonly validate?: (value: unknown) => boolean | undefined
  /** Keeps the typed text if the backend rejects it. Other inputs are reset. */
  readonly textInput?: boolean
  /** Returns the events that belong to a value. The first one runs when the user enters or selects the value. */
  readonly getEvents?: (value: unknown) => readonly (ComponentEvent | undefined)[]
  /** Also runs the events for the initial value. */
  readonly runsOnMount?: boolean
}

/** The current state of a component in a form, such as an input or a button. */
export interface FormField extends FieldValue {
  /** The area of the page that contains the component, such as a card. Field ids are unique in a scope. */
  readonly scope: string
  readonly config: FieldConfig
  readonly visible: boolean
  /** The field is reset to this value when it is hidden. */
  readonly initial: FieldValue
  readonly isComputed?: boolean
  readonly choice?: Choice
}

/** A value that the user has entered or selected. If the backend rejects it, the field is reset to `previous`. */
export interface Choice extends FieldValue {
  /** The visibility of the fields that this choice has shown or hidden, before the choice. */
  readonly previousVisibility?: Visibility
  readonly previous?: Choice
  isRejected?: boolean
}

/** Which fields are visible, by field id. */
export type Visibility = Readonly<Record<string, boolean>>

export interface FieldChange {
  readonly value: unknown
  readonly text?: string
  /** The fields to show if they are hidden, and to hide if they are visible. */
  readonly toggledIds?: readonly string[]
  /** Runs after the change. By default, this is the first event of `getEvents`, or none if there are `listEvents`. */
  readonly event?: ComponentEvent
  readonly previousEvent?: ComponentEvent
  /** Set by lists of options: the events of the list itself. Without a click event, the next pages also send the value. */
  readonly listEvents?: readonly ComponentEvent[]
}

export function createField(config: FieldConfig, scope: string): FormField {
  const { value, text, valid, visible } = config
  const initial = { value, text, valid }
  return { ...initial, initial, visible, config, scope }
}

export const isValidValue = ({ config, valid }: FormField, value: unknown) => config.validate?.(value) ?? valid

export const getCurrentEvents = (field: FormField | undefined) => field?.config.getEvents?.(field.value) ?? []

/** True if the user has changed the value. */
export const isEdited = (field: FormField | undefined) =>
  field !== undefined && !field.isComputed && !equals(field.value, field.config.value)

type Fields = ReadonlyMap<string, FormField>

/** The fields of a form, grouped by scope. A scope is an area of the page with unique field ids, such as a card. */
export class FormFields {
  /** A store without state that notifies subscribers when a field changes. */
  readonly changes = createStore(() => ({}))
  private readonly fieldsByScope = new Map<string, Map<string, FormField>>()
  /** The scopes that the user has edited, most recent first. */
  private editedScopes: ReadonlySet<string> = new Set()
  private readonly requiredFields = new Set<{ readonly scope: string; readonly id: string }>()

  fieldsIn(scope: string): Fields {
    return this.fieldsByScope.get(scope) ?? noFields
  }

  /** Sets a field without notifying subscribers. Call `notify` after the last of several changes. */
  set(id: string, field: FormField) {
    this.fieldsByScope.set(field.scope, (this.fieldsByScope.get(field.scope) ?? new Map()).set(id, field))
    this.views.clear()
  }

  setByUser(id: string, field: FormField) {
    this.editedScopes = new Set([field.scope, ...this.editedScopes])
    this.set(id, field)
  }

  /** Removes fields, and returns their ids. The `path` of a field consists of its scope and its id. */
  remove(shouldRemove: (path: string) => boolean): readonly string[] {
    const ids = Array.from(this.fieldsByScope, ([scope, fields]) =>
      Array.from(fields.keys()).filter(id => shouldRemove(scope + id) && fields.delete(id)),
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

  /** Returns the fields that a button in this scope submits, and whether they are valid. */
  getScopeView(scope: string): ScopeView {
    const cached = this.views.get(scope)
    if (cached) return cached
    const resolved = this.resolveFields(scope)
    const view = { fields: resolved.fields, isValid: this.validate(resolved) }
    this.views.set(scope, view)
    return view
  }
  private readonly views = new Map<string, ScopeView>()

  /** If several fields have the same id, selects the one in the nearest scope, or else the one that the user has edited last. */
  private resolveFields(scope: string): ResolvedFields {
    const fields = new Map<string, FormField>()
    const excludedScopes = new Set<string>()
    const isRelated = (other: string) => other.startsWith(scope) || scope.startsWith(other)

    for (const other of sortScopes(scope, [...this.editedScopes, ...this.fieldsByScope.keys()])) {
      const isDuplicateInput = ([id, { config }]: [string, FormField]) => {
        const nearer = fields.get(id)
        return config.validate && nearer?.config.validate && isRelated(nearer.scope) && !other.startsWith(nearer.scope)
      }
      // Don't send the values of another card with the same inputs, because it may belong to another payee.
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

  /** Returns true if all required fields are valid or hidden. */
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

  /** Runs a task after React has mounted all components, and then notifies subscribers. */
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

/**
 * Returns the ids of the fields to show or hide when the user selects another option: those in the `hide` list of the previous option, and
 * those in the `show` list of the selected one. Fields in both lists don't change.
 */
export function getToggledIds(
  previous: ComponentEvent | undefined,
  selected: ComponentEvent | undefined,
): readonly string[] {
  if (previous === selected) return []
  const hide = previous?.action?.visibility?.hide ?? []
  const show = selected?.action?.visibility?.show ?? []
  return [...hide.filter(id => !show.includes(id)), ...show.filter(id => !hide.includes(id))]
}
