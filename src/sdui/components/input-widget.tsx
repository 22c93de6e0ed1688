import type { ComponentType } from 'react'
import { lazyModule, useLazyModule } from '../../code-loading/lazy-module'
import type { PressHandler } from '../../design-system/press/use-press'
import { delay } from '../../host-bridge/call-host'
import { InlineErrorMessage } from '../../screen-kit/inline-error-message'
import { type ComponentConfig, descendants } from '../engine/component'
import { formulaEvaluator } from '../engine/computed-fields'
import { getWidget } from '../engine/sdui-components'
import { useRequiredField } from '../engine/use-form-field'
import { useSdui } from '../engine/use-sdui'

/** Loads the code that only forms need: the input widgets and the evaluation of formulas. */
export const inputWidgets = lazyModule(async () => {
  const [widgets] = await Promise.all([import('./input-widgets'), formulaEvaluator.load()])
  return widgets
})

type Inputs = Awaited<ReturnType<typeof inputWidgets.load>>

/** Returns a component that loads the code of an input when it is first rendered. */
export function inputWidget<Name extends keyof Inputs>(name: Name) {
  const render = (props: object) => <LazyInput name={name} widgetProps={props} />
  lazyInputs.add(render)
  return render as Inputs[Name] // the cast is safe, because `LazyInput` passes all props to the widget
}
const lazyInputs = new Set<ComponentType<object>>()

/** Loads the input widgets if the page contains inputs. Waits for at most three seconds, so that the page appears even if loading fails. */
export async function preloadInputs(root: ComponentConfig) {
  if (Array.from(descendants(root)).some(component => lazyInputs.has(getWidget(component))))
    await Promise.race([inputWidgets.load().catch(() => undefined), delay(3000)])
}

function LazyInput({ name, widgetProps }: { name: keyof Inputs; widgetProps: InputProps }) {
  const { code, failed, retry } = useLazyModule(inputWidgets)
  if (!code) return <InputPlaceholder {...widgetProps} retry={failed ? retry : undefined} />
  const Widget = code[name] as ComponentType<object>
  return <Widget {...widgetProps} />
}

interface InputProps {
  readonly id?: string
  readonly attributes?: { readonly form_id?: string }
}

/** Shown while an input component is lazy-loaded. Until then, the form can't be submitted. */
function InputPlaceholder({ id = '', attributes, retry }: InputProps & { retry: PressHandler | undefined }) {
  useRequiredField(useSdui().form(attributes?.form_id ?? ''), id)
  return retry && <InlineErrorMessage retry={retry} />
}
