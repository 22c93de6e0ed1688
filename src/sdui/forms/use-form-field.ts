import { useInsertionEffect, useLayoutEffect, useRef } from 'react'
import { useStore } from 'zustand'
import { useSdui } from '../use-sdui'
import { createField, type FieldConfig, type FormField } from './form-fields'
import type { SduiFormState } from './sdui-form-state'

/** The attributes of every component that is a field of a form. */
export interface FieldAttributes {
  readonly form_id?: string
  readonly is_required?: boolean
  readonly is_visible?: boolean
  readonly is_valid?: boolean
}

interface Options extends Pick<FieldConfig, 'fromAmount' | 'validate' | 'textInput' | 'eventsOf' | 'runsOnMount'> {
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
  { valid = attributes.is_valid ?? true, text = '', open = true, ...options }: Options = {},
): readonly [field: FormField, form: SduiFormState] {
  const { form_id = '', is_required = false, is_visible = true } = attributes
  const form = useSdui().form(form_id)
  const described: FieldConfig = { value, text, valid, visible: is_visible, attributes, ...options }
  // After each drawing: the component may have become another one, with a field of its own.
  const before = useRef<SduiFormState>(undefined)
  useLayoutEffect(() => {
    form.register(id, described, before.current)
    before.current = form
  })
  useRequiredField(form, id, is_required && open)
  return [useStore(form.changes, () => form.ownField(id)) ?? createField(described, form.sdui.scope), form]
}

/** Asks for a field for as long as its component stands. Unlike other effects, this one stays while its page is covered. */
export const useRequiredField = (form: SduiFormState, id: string, isRequired = true) =>
  useInsertionEffect(() => (isRequired ? form.require(id) : undefined), [form, id, isRequired])

/** A choice is valid while it is offered, unless it stands for none. */
export const validateChoice = (options: readonly { readonly value: string }[]) => (choice: unknown) =>
  options.some(({ value }) => value === choice) ? choice !== '' : undefined
