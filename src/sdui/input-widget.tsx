import type { ComponentType } from 'react'
import { lazyModule, useLazyModule } from '../code-loading/lazy-module'
import type { Press } from '../design-system/press/use-press'
import { delay } from '../host-bridge/call-host'
import { recordNameOf } from '../records'
import { InlineErrorMessage } from '../screen-kit/inline-error-message'
import { type ComponentConfig, descendants } from './components/component'
import { evaluation } from './forms/computed-fields'
import { useRequiredField } from './forms/use-form-field'
import { useSdui } from './use-sdui'

/** What forms need, and homes seldom. */
export const inputWidgets = lazyModule(async () => {
  const [widgets] = await Promise.all([import('./input-widgets'), evaluation.load()])
  return widgets
})

type Inputs = Awaited<ReturnType<typeof inputWidgets.load>>

/** The widget of an input. Pages are shown once its code is there; in a sheet, it may still be on its way. */
export function inputWidget<Name extends keyof Inputs>(name: Name) {
  types.add(name.replace('Widget', 'Component'))
  // It takes what the input takes.
  return ((props: object) => <Input name={name} given={props} />) as Inputs[Name]
}
const types = new Set<string>()

/** Ends when the inputs of a page can be drawn, if it has any. Nobody waits long for them. */
export async function preloadInputs(root: ComponentConfig) {
  const isInput = (component: ComponentConfig) => types.has(recordNameOf(component))
  if (Array.from(descendants(root)).some(isInput))
    await Promise.race([inputWidgets.load().catch(() => undefined), delay(3000)])
}

function Input({ name, given }: { name: keyof Inputs; given: InputProps }) {
  const { code, failed, retry } = useLazyModule(inputWidgets)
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
  useRequiredField(useSdui().form(attributes?.form_id ?? ''), id)
  return retry && <InlineErrorMessage retry={retry} />
}
