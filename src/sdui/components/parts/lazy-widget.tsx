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
export function lazyWidget<Props extends object>(importWidget: () => Promise<ComponentType<Props>>) {
  const code = lazyModule(async () => {
    const [Widget] = await Promise.all([importWidget(), formulaEvaluator.load()])
    return { Widget }
  })
  const render: ComponentType<Props> = props => <LazyWidget code={code} widgetProps={props} />
  widgetLoaders.set(render, code)
  return render
}
const widgetLoaders = new Map<unknown, { load(): Promise<unknown> }>()

/** Loads the code of all lazy widgets. */
export const loadLazyWidgets = () => Promise.all(Array.from(widgetLoaders.values(), code => code.load()))

/** Loads the code of the lazy widgets that the page contains. Waits for at most three seconds, so that the page appears even if loading fails. */
export async function preloadLazyWidgets(root: ComponentConfig) {
  const loaders = Array.from(descendants(root)).flatMap(component => widgetLoaders.get(getWidget(component)) ?? [])
  if (loaders.length === 0) return
  const loading = Promise.all(loaders.map(code => code.load()))
  await Promise.race([loading.catch(() => undefined), delay(3000)])
}

interface LazyWidgetProps<Props> {
  readonly code: ReturnType<typeof lazyModule<{ readonly Widget: ComponentType<Props> }>>
  readonly widgetProps: Props
}

function LazyWidget<Props extends object>({ code: lazyCode, widgetProps }: LazyWidgetProps<Props>) {
  const { code, failed, retry } = useLazyModule(lazyCode)
  if (!code) return <WidgetPlaceholder {...widgetProps} retry={failed ? retry : undefined} />
  return <code.Widget {...widgetProps} />
}

interface WidgetPlaceholderProps {
  readonly id?: string
  readonly attributes?: { readonly form_id?: string }
}

/** Shown while the code of a widget is loading. Until then, the form can't be submitted. */
function WidgetPlaceholder({
  id = '',
  attributes,
  retry,
}: WidgetPlaceholderProps & { retry: RetryHandler | undefined }) {
  useRequiredField(useSdui().form(attributes?.form_id ?? ''), id)
  return retry && <InlineErrorMessage retry={retry} />
}
