import { useInsertionEffect, useLayoutEffect, useRef } from 'react'
import { useStore } from 'zustand'
import { useSdui } from '../use-sdui'
import { createField, type FieldConfig, type FormField } from './form-fields'
import type { SduiFormState } from './sdui-form-state'

/** Attributes that all components with a form field have in common. */
export interface FieldAttributes {
  readonly form_id?: string
  readonly is_required?: boolean
  readonly is_visible?: boolean
  readonly is_valid?: boolean
}

interface Options extends Pick<FieldConfig, 'fromAmount' | 'validate' | 'textInput' | 'eventsOf' | 'runsOnMount'> {
  /** Validity of the initial value. Default: the attribute `is_valid`. */
  readonly valid?: boolean
  readonly text?: string
  /** False if the user can't enter anything, for example without options. The field then isn't required. */
  readonly enabled?: boolean
}

/** Registers a component as a field of its form, and re-renders it when that field changes. `value` is the initial value. */
export function useFormField(
  id: string,
  attributes: FieldAttributes,
  value: unknown,
  { valid = attributes.is_valid ?? true, text = '', enabled = true, ...options }: Options = {},
): readonly [field: FormField, form: SduiFormState] {
  const { form_id = '', is_required = false, is_visible = true } = attributes
  const form = useSdui().form(form_id)
  const config: FieldConfig = { value, text, valid, visible: is_visible, attributes, ...options }
  const previousForm = useRef<SduiFormState>(undefined)
  useLayoutEffect(() => {
    form.register(id, config, previousForm.current)
    previousForm.current = form
  })
  useRequiredField(form, id, is_required && enabled)
  return [useStore(form.changes, () => form.ownField(id)) ?? createField(config, form.sdui.scope), form]
}

/**
 * Makes a field required while its component is mounted. It uses an insertion effect because `<Activity>` doesn't clean that up while the
 * page is hidden.
 */
export const useRequiredField = (form: SduiFormState, id: string, isRequired = true) =>
  useInsertionEffect(() => (isRequired ? form.require(id) : undefined), [form, id, isRequired])

/** Returns the `validate` function of a field with options. The option with an empty value means that nothing is selected. */
export const validateChoice = (options: readonly { readonly value: string }[]) => (choice: unknown) =>
  options.some(({ value }) => value === choice) ? choice !== '' : undefined
