import { useInsertionEffect, useLayoutEffect } from 'react'
import { useStore } from 'zustand'
import { useSdui } from '../use-sdui'
import type { Described, FormField, SduiFormState } from './sdui-form-state'

/** The attributes of every component that is a field of a form. */
export interface FieldAttributes {
  readonly form_id?: string
  readonly is_required?: boolean
  readonly is_visible?: boolean
  readonly is_valid?: boolean
}

interface Options extends Pick<FormField, 'take' | 'judge' | 'isTyped'>, Pick<Described, 'eventOf' | 'starts'> {
  /** Where the first value itself says so, rather than `is_valid`. */
  readonly valid?: boolean
  readonly text?: string
  /** There is something to fill in. */
  readonly open?: boolean
}

/**
 * A component's own field in its form. Its first value counts once; from then on the field is what the user made of it.
 * Only a change of this very field draws the component again.
 */
export function useFormField(
  id: string,
  attributes: FieldAttributes,
  value: unknown,
  { valid = attributes.is_valid ?? true, text = '', open = true, eventOf, starts, ...options }: Options = {},
): readonly [field: FormField, form: SduiFormState] {
  const { form_id = '', is_required = false, is_visible = true } = attributes
  const form = useSdui().form(form_id)
  const first = { value, text, valid }
  const field: FormField = { ...first, ...options, first, visible: is_visible }
  // After each drawing: the component may have become another one, with a field of its own.
  useLayoutEffect(() => form.register(id, { field, attributes, eventOf, starts }))
  useRequired(form, id, is_required && open)
  return [useStore(form.fields, () => form.own[id] ?? field), form]
}

/** Asks for a field for as long as its component stands. Unlike other effects, this one stays while its page is covered. */
export const useRequired = (form: SduiFormState, id: string, isRequired = true) =>
  useInsertionEffect(() => (isRequired ? form.ask(id) : undefined), [form, id, isRequired])

/** A choice is valid while it is offered, unless it stands for none. */
export const judgeChoice = (options: readonly { readonly value: string }[]) => (choice: unknown) =>
  options.some(({ value }) => value === choice) ? choice !== '' : undefined
