import { createStore } from 'zustand/vanilla'
import { equals } from '../../records'
import type { ComponentEvent } from '../events/component-event'
import { scopesFrom } from '../page/scopes'

export interface FieldValue {
  readonly value: unknown
  /** What the user reads for the value; analytics send it. */
  readonly text: string
  readonly valid: boolean
}

/** A field as its component describes it. */
export interface FieldConfig extends FieldValue {
  readonly visible: boolean
  readonly attributes: object
  /** What an input for amounts makes of the result of a sum. Others show it as money. */
  readonly fromAmount?: (amount: number) => FieldChange
  /** Of what the user fills in: whether such a value is valid; undefined where it is offered no more. */
  readonly validate?: (value: unknown) => boolean | undefined
  /** What was typed stays, whatever comes of an order that it has started. */
  readonly textInput?: boolean
  /** What hangs on a value. */
  readonly eventsOf?: (value: unknown) => readonly (ComponentEvent | undefined)[]
  /** The first value counts as if the user had chosen it. */
  readonly runsOnMount?: boolean
}

/** One input of a form, or something else that rules show, hide or fill in. */
export interface FormField extends FieldValue {
  /** Where on the page it stands. */
  readonly scope: string
  readonly config: FieldConfig
  readonly visible: boolean
  /** What it goes back to when it is hidden. */
  readonly initial: FieldValue
  /** It is the result of a sum. */
  readonly isComputed?: boolean
  readonly choice?: Choice
}

/** What the user has chosen, and what he would have without that. */
export interface Choice extends FieldValue {
  /** The fields that it has shown or hidden. */
  readonly toggled?: readonly string[]
  readonly previous?: Choice
  isRejected?: boolean
}

/** A field as it is before anybody has filled it in. */
export function createField(described: FieldConfig, part: string): FormField {
  const { value, text, valid, visible } = described
  const first = { value, text, valid }
  return { ...first, initial: first, visible, config: described, scope: part }
}

/** The events that the current value of a field triggers. */
export const eventsOf = (field: FormField | undefined) => field?.config.eventsOf?.(field.value) ?? []

/** True if the user has changed the field, and no formula has replaced that value since. */
export const isEdited = (field: FormField | undefined) =>
  field !== undefined && !field.isComputed && !equals(field.value, field.config.value)

export interface FieldChange {
  readonly value: unknown
  readonly valid?: boolean
  readonly text?: string
  /** The fields to show or hide with it. */
  readonly toggled?: readonly string[]
  readonly event?: ComponentEvent
  /** The event of the option that is left. */
  readonly leaveEvent?: ComponentEvent
}

type Fields = ReadonlyMap<string, FormField>

/** The fields of one form, wherever on the page they stand. Each belongs to the part in which its component shows it. */
export class FormFields {
  /** Says only that something has changed. */
  readonly changes = createStore(() => ({}))
  private readonly scopes = new Map<string, Map<string, FormField>>()
  /** The parts in which something was filled in, the latest first. */
  private editedScopes: ReadonlySet<string> = new Set()
  private readonly requiredFields = new Set<{ readonly part: string; readonly id: string }>()

  fieldsIn(part: string): Fields {
    return this.scopes.get(part) ?? none
  }

  /** Nobody is told yet. */
  set(id: string, field: FormField) {
    this.scopes.set(field.scope, (this.scopes.get(field.scope) ?? new Map()).set(id, field))
    this.views.clear()
  }

  setByUser(id: string, field: FormField) {
    this.editedScopes = new Set([field.scope, ...this.editedScopes])
    this.set(id, field)
  }

  /** Takes away the fields whose places are gone, and gives their ids. */
  remove(isGone: (place: string) => boolean): readonly string[] {
    const gone = Array.from(this.scopes, ([part, fields]) =>
      Array.from(fields.keys()).filter(id => isGone(part + id) && fields.delete(id)),
    )
    this.scheduleNotify()
    return gone.flat()
  }

  /** The form isn't valid without this field until the returned function is called: when its component goes. */
  require(part: string, id: string): () => void {
    const question = { part, id }
    this.requiredFields.add(question)
    this.scheduleNotify()
    return () => {
      this.requiredFields.delete(question)
      this.scheduleNotify()
    }
  }

  /** The fields that a component in the scope can refer to, and whether the form is valid for a submit button there. */
  visibleFrom(scope: string): ScopeView {
    const cached = this.views.get(scope)
    if (cached) return cached
    const resolved = this.resolveFields(scope)
    const view = { fields: resolved.fields, isValid: this.validate(resolved) }
    this.views.set(scope, view)
    return view
  }
  private readonly views = new Map<string, ScopeView>()

  /**
   * Chooses between fields with the same id: the field in the nearest scope, then the most recently edited one, then the first. An input takes
   * precedence over a component that only shows a value.
   */
  private resolveFields(scope: string): ResolvedFields {
    const fields = new Map<string, FormField>()
    const excludedScopes = new Set<string>()
    const isRelated = (other: string) => other.startsWith(scope) || scope.startsWith(other)

    for (const other of scopesFrom(scope, [...this.editedScopes, ...this.scopes.keys()])) {
      const isDuplicateInput = ([id, { config: described }]: [string, FormField]) => {
        const nearer = fields.get(id)
        return (
          described.validate && nearer?.config.validate && isRelated(nearer.scope) && !other.startsWith(nearer.scope)
        )
      }
      // A sibling card with the same inputs is about another payee, for example, so none of its values may be sent from here.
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
    return Array.from(this.requiredFields).every(({ part, id }) => {
      const isUsed = !excludedScopes.has(part) && (fields.get(id)?.scope ?? part) === part
      const field = this.fieldsIn(part).get(id)
      return !isUsed || (field !== undefined && (field.valid || !field.visible))
    })
  }

  notify = () => {
    this.views.clear()
    this.changes.setState({})
  }

  /** Fields come and go by the hundred, so those who listen hear of all at once, and what follows from that comes then. */
  scheduleNotify(start: () => unknown = this.notify) {
    this.views.clear()
    if (this.starting.size === 0) {
      this.starting.add(this.notify)
      queueMicrotask(() => {
        const { starting } = this
        this.starting = new Set()
        for (const start of starting) start()
      })
    }
    this.starting.add(start)
  }
  private starting = new Set<() => unknown>()
}

interface ScopeView {
  readonly fields: Fields
  readonly isValid: boolean
}

interface ResolvedFields {
  readonly fields: Fields
  readonly excludedScopes: ReadonlySet<string>
}

const none: Fields = new Map()
