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
  readonly described: FieldConfig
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
export function fieldOf(described: FieldConfig, part: string): FormField {
  const { value, text, valid, visible } = described
  const first = { value, text, valid }
  return { ...first, initial: first, visible, described, scope: part }
}

/** The events that the current value of a field triggers. */
export const eventsOf = (field: FormField | undefined) => field?.described.eventsOf?.(field.value) ?? []

/** True if the user has changed the field, and no formula has replaced that value since. */
export const isEdited = (field: FormField | undefined) =>
  field !== undefined && !field.isComputed && !equals(field.value, field.described.value)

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
  private readonly parts = new Map<string, Map<string, FormField>>()
  /** The parts in which something was filled in, the latest first. */
  private filledIn: ReadonlySet<string> = new Set()
  private readonly asked = new Set<{ readonly part: string; readonly id: string }>()

  at(part: string): Fields {
    return this.parts.get(part) ?? none
  }

  /** Nobody is told yet. */
  set(id: string, field: FormField) {
    this.parts.set(field.scope, (this.parts.get(field.scope) ?? new Map()).set(id, field))
    this.views.clear()
  }

  setByUser(id: string, field: FormField) {
    this.filledIn = new Set([field.scope, ...this.filledIn])
    this.set(id, field)
  }

  /** Takes away the fields whose places are gone, and gives their ids. */
  remove(isGone: (place: string) => boolean): readonly string[] {
    const gone = Array.from(this.parts, ([part, fields]) =>
      Array.from(fields.keys()).filter(id => isGone(part + id) && fields.delete(id)),
    )
    this.scheduleNotify()
    return gone.flat()
  }

  /** The form isn't valid without this field until the returned function is called: when its component goes. */
  require(part: string, id: string): () => void {
    const question = { part, id }
    this.asked.add(question)
    this.scheduleNotify()
    return () => {
      this.asked.delete(question)
      this.scheduleNotify()
    }
  }

  /** The fields that count in a part, and whether all is there that they ask for. */
  visibleFrom(part: string): View {
    const view = this.views.get(part) ?? this.lookFrom(part)
    this.views.set(part, view)
    return view
  }
  private readonly views = new Map<string, View>()

  /** The nearest field of a name counts, then the one that was filled in last, then the first; an input before a text. */
  private lookFrom(part: string): View {
    const fields = new Map<string, FormField>()
    const rivals = new Set<string>()
    const isOwn = (other: string) => other.startsWith(part) || part.startsWith(other)
    for (const other of scopesFrom(part, [...this.filledIn, ...this.parts.keys()])) {
      const isAskedHere = ([id, { described }]: [string, FormField]) => {
        const nearer = fields.get(id)
        return (
          described.validate && nearer?.described.validate && isOwn(nearer.scope) && !other.startsWith(nearer.scope)
        )
      }
      // What was filled in for somebody else on a card beside this one stays there.
      if (!isOwn(other) && [...this.at(other)].some(isAskedHere)) rivals.add(other)
      else
        for (const [id, field] of this.at(other)) {
          const nearer = fields.get(id)?.described
          if (!nearer || (field.described.validate && !nearer.validate)) fields.set(id, field)
        }
    }
    const isThere = ({ part, id }: { part: string; id: string }) => {
      if (rivals.has(part) || (fields.get(id)?.scope ?? part) !== part) return true
      const field = this.at(part).get(id)
      return field !== undefined && (field.valid || !field.visible)
    }
    return { fields, isValid: Array.from(this.asked).every(isThere) }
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

interface View {
  readonly fields: Fields
  readonly isValid: boolean
}

const none: Fields = new Map()
