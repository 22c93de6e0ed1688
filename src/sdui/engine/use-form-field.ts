import { useInsertionEffect, useLayoutEffect, useRef } from 'react'
import { useStore } from 'zustand'
import type { FieldAttributes } from './component'
import { createField, type FieldConfig, type FormField } from './form-fields'
import type { SduiFormState } from './sdui-form-state'
import { useSdui } from './use-sdui'

interface Options extends Pick<FieldConfig, 'fromAmount' | 'validate' | 'textInput' | 'getEvents' | 'runsOnMount'> {
  /** Whether the initial value is valid. Default: the attribute `is_valid`. */
  readonly valid?: boolean
  readonly text?: string
  /** A disabled field is never required, for example a list without options. */
  readonly enabled?: boolean
}

/**
 * Registers a component as a field of its form, and re-renders it when the field changes. `value` is the initial value.
 *
 *     const [field, form] = useFormField(id, attributes, '', {
 *       validate: text => text !== '',
 *       getEvents: () => [findEvent(events)],
 *     })
 *     const enter = (text: string) => form.change(id, { value: text, text }) // validates the value, and runs the event
 */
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
 * Makes a field required while its component is mounted, even if the page is hidden. React cleans up other effects when it hides a page.
 */
export const useRequiredField = (form: SduiFormState, id: string, isRequired = true) =>
  useInsertionEffect(() => (isRequired ? form.require(id) : undefined), [form, id, isRequired])

/** Creates the `validate` function for a field with options. An option with an empty value means "nothing selected". */
export const validateChoice = (options: readonly { readonly value: string }[]) => (choice: unknown) =>
  options.some(({ value }) => value === choice) ? choice !== '' : undefined
