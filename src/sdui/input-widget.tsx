import type { ComponentType } from 'react'
import { onDemand, useOnDemand } from '../design-system/loader/on-demand'
import type { Press } from '../design-system/press/use-press'
import { FailureLine } from '../screen-kit/paged-list'
import { useRequired } from './forms/use-form-field'
import { useSdui } from './use-sdui'

/** What only forms need. */
export const inputs = onDemand(() => import('./input-widgets'))

type Inputs = Awaited<ReturnType<typeof inputs.load>>

/** The widget of an input. Pages that are forms are shown once its code is there; elsewhere it may still be on its way. */
export const inputWidget = <Name extends keyof Inputs>(name: Name) =>
  // It takes what the input takes.
  ((props: object) => <Input name={name} given={props} />) as Inputs[Name]

function Input({ name, given }: { name: keyof Inputs; given: InputProps }) {
  const { code, failed, retry } = useOnDemand(inputs)
  if (!code) return <MissingInput {...given} retry={failed ? retry : undefined} />
  const Widget = code[name] as ComponentType<object>
  return <Widget {...given} />
}

interface InputProps {
  readonly id?: string
  readonly attributes?: { readonly form_id?: string }
}

/** Its form can't be sent without it. */
function MissingInput({ id = '', attributes, retry }: InputProps & { retry: Press | undefined }) {
  useRequired(useSdui().form(attributes?.form_id ?? ''), id)
  return retry && <FailureLine retry={retry} />
}
