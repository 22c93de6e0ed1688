import { useLayoutEffect, useMemo } from 'react'
import { useStore } from 'zustand'
import { useSdui } from '../use-sdui'
import type { FormField, SduiFormState } from './sdui-form-state'

/** The attributes of every component that is a field of a form. */
interface FieldAttributes {
  readonly form_id?: string
  readonly is_required?: boolean
  readonly is_visible?: boolean
  readonly is_valid?: boolean
}

/**
 * A component's own field in its form. Its first value counts once; from then on the field is what the user made of it.
 * Only a change of this very field draws the component again.
 */
export function useFormField(
  id: string,
  { form_id = '', is_required = false, is_visible = true, is_valid = true }: FieldAttributes,
  firstValue: unknown,
  firstText = '',
): readonly [field: FormField, form: SduiFormState] {
  const form = useSdui().form(form_id)
  const first = useMemo<FormField>(
    () => ({
      value: firstValue,
      initialValue: firstValue,
      text: firstText,
      required: is_required,
      visible: is_visible,
      valid: is_valid,
    }),
    [firstValue, firstText, is_required, is_visible, is_valid],
  )
  useLayoutEffect(() => form.register(id, first), [form, id, first])
  return [useStore(form.fields, fields => fields[id] ?? first), form]
}
