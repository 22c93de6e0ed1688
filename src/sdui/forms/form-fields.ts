import { createStore } from 'zustand/vanilla'
import type { ComponentEvent } from '../events/component-event'
import { outwards } from '../page/parts'

export interface FieldValue {
  readonly value: unknown
  /** What the user reads for the value; analytics send it. */
  readonly text: string
  readonly valid: boolean
}

/** A field as its component describes it. */
export interface Described extends FieldValue {
  readonly visible: boolean
  readonly attributes: object
  /** What an input for amounts makes of the result of a sum. Others show it as money. */
  readonly take?: (amount: number) => FieldChange
  /** Of what the user fills in: whether such a value is valid; undefined where it is offered no more. */
  readonly judge?: (value: unknown) => boolean | undefined
  /** What was typed stays, whatever comes of an order that it has started. */
  readonly isTyped?: boolean
  /** What hangs on a value. */
  readonly eventsOf?: (value: unknown) => readonly (ComponentEvent | undefined)[]
  /** The first value counts as if the user had chosen it. */
  readonly starts?: boolean
}

/** One input of a form, or something else that rules show, hide or fill in. */
export interface FormField extends FieldValue {
  readonly described: Described
  readonly visible: boolean
  /** What it goes back to when it is hidden. */
  readonly first: FieldValue
  /** Of the result of a sum: whether that is still to be worked out. */
  readonly sum?: 'done' | 'due'
}

export const fieldValue = ({ value, text, valid }: FieldValue): FieldValue => ({ value, text, valid })

/** A field as it is before anybody has filled it in. */
export function fieldOf(described: Described): FormField {
  const first = fieldValue(described)
  return { ...first, first, visible: described.visible, described }
}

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
  /** The part that was opened or filled in last comes last. */
  private readonly parts = new Map<string, Map<string, FormField>>()
  private readonly asked = new Set<{ readonly part: string; readonly id: string }>()

  at(part: string): Fields {
    return this.parts.get(part) ?? none
  }

  /** Nobody is told yet. */
  set(part: string, id: string, field: FormField) {
    this.parts.set(part, (this.parts.get(part) ?? new Map()).set(id, field))
    this.views.clear()
  }

  bringForward(part: string) {
    const fields = this.parts.get(part)
    if (!fields || part === [...this.parts.keys()].at(-1)) return
    this.parts.delete(part)
    this.parts.set(part, fields)
    this.tellSoon()
  }

  /** Takes away the fields whose places are gone, and gives their ids. */
  remove(isGone: (place: string) => boolean): readonly string[] {
    const gone = Array.from(this.parts, ([part, fields]) =>
      Array.from(fields.keys()).filter(id => isGone(part + id) && fields.delete(id)),
    )
    this.tellSoon()
    return gone.flat()
  }

  /** The form isn't valid without this field until the returned function is called: when its component goes. */
  ask(part: string, id: string): () => void {
    const question = { part, id }
    this.asked.add(question)
    this.tellSoon()
    return () => {
      this.asked.delete(question)
      this.tellSoon()
    }
  }

  /** The fields that count in a part, and whether all is there that they ask for. */
  seenFrom(part: string): View {
    const view = this.views.get(part) ?? this.lookFrom(part)
    this.views.set(part, view)
    return view
  }
  private readonly views = new Map<string, View>()

  /** The nearest counts, and an input before a text of the same name. Of several parts with the same inputs, one alone does. */
  private lookFrom(part: string): View {
    const fields = new Map<string, FormField>()
    const owners = new Map<string, string>()
    const left = new Set<string>()
    const isTaken = (other: string) => {
      for (const [id, { described }] of this.at(other))
        if (described.judge && fields.get(id)?.described.judge && !other.startsWith(owners.get(id) ?? '')) return true
      return false
    }
    for (const other of outwards(part, [...this.parts.keys()].reverse())) {
      if (!part.startsWith(other) && isTaken(other)) left.add(other)
      else
        for (const [id, field] of this.at(other)) {
          const nearer = fields.get(id)?.described
          if (nearer && (nearer.judge || !field.described.judge)) continue
          fields.set(id, field)
          owners.set(id, other)
        }
    }
    const isThere = (field: FormField | undefined) => field && (field.valid || !field.visible)
    const isValid =
      Array.from(this.asked).every(({ part, id }) => left.has(part) || isThere(this.at(part).get(id))) &&
      Array.from(fields.values()).every(({ sum }) => sum !== 'due')
    return { fields, owners, isValid }
  }

  tell = () => {
    this.views.clear()
    this.changes.setState({})
  }

  /** Fields come and go by the hundred, so those who listen hear of all at once, and what follows from that comes then. */
  tellSoon(start: () => unknown = this.tell) {
    this.views.clear()
    if (this.starting.size === 0) {
      this.starting.add(this.tell)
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
  /** The parts in which they stand. */
  readonly owners: ReadonlyMap<string, string>
  readonly isValid: boolean
}

const none: Fields = new Map()
