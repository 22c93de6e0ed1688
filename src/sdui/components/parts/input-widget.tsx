import type { ComponentType } from 'react'
import { lazyModule, useLazyModule } from '../../../code-loading/lazy-module'
import type { RetryHandler } from '../../../design-system/press/tap-tracker'
import { delay } from '../../../host-bridge/call-host'
import { InlineErrorMessage } from '../../../screen-kit/inline-error-message'
import { type ComponentConfig, descendants } from '../../engine/component'
import { formulaEvaluator } from '../../engine/computed-fields'
import { getWidget } from '../../engine/sdui-components'
import { useRequiredField } from '../../engine/use-form-field'
import { useSdui } from '../../engine/use-sdui'

/**
 * Returns a component that loads its code when it is first rendered. Used for inputs, and for other components that the home page rarely
 * contains.
 */
export function inputWidget<Props extends object>(importWidget: () => Promise<ComponentType<Props>>) {
  const code = lazyModule(async () => {
    const [Widget] = await Promise.all([importWidget(), formulaEvaluator.load()])
    return { Widget }
  })
  const render: ComponentType<Props> = props => <LazyInput code={code} widgetProps={props} />
  lazyInputs.set(render, code)
  return render
}
const lazyInputs = new Map<unknown, { load(): Promise<unknown> }>()

/** Loads all inputs. */
export const loadInputs = () => Promise.all(Array.from(lazyInputs.values(), code => code.load()))

/** Loads the inputs that the page contains. Waits for at most three seconds, so that the page appears even if loading fails. */
export async function preloadInputs(root: ComponentConfig) {
  const inputs = Array.from(descendants(root)).flatMap(component => lazyInputs.get(getWidget(component)) ?? [])
  if (inputs.length === 0) return
  const loading = Promise.all(inputs.map(code => code.load()))
  await Promise.race([loading.catch(() => undefined), delay(3000)])
}

interface LazyInputProps<Props> {
  readonly code: ReturnType<typeof lazyModule<{ readonly Widget: ComponentType<Props> }>>
  readonly widgetProps: Props
}

function LazyInput<Props extends object>({ code: lazyCode, widgetProps }: LazyInputProps<Props>) {
  const { code, failed, retry } = useLazyModule(lazyCode)
  if (!code) return <InputPlaceholder {...widgetProps} retry={failed ? retry : undefined} />
  return <code.Widget {...widgetProps} />
}

interface InputProps {
  readonly id?: string
  readonly attributes?: { readonly form_id?: string }
}

/** Shown while an input component is lazy-loaded. Until then, the form can't be submitted. */
function InputPlaceholder({ id = '', attributes, retry }: InputProps & { retry: RetryHandler | undefined }) {
  useRequiredField(useSdui().form(attributes?.form_id ?? ''), id)
  return retry && <InlineErrorMessage retry={retry} />
}
