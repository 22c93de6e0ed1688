import { type ComponentType, PureComponent, type ReactNode } from 'react'
import { getRecordName } from '../../records'
import { ErrorBoundary } from '../../screen-kit/error-boundary'
import { getScopeName } from './assign-scopes'
import { type ComponentConfig, getReactKeys } from './component'
import { childScope } from './scopes'
import { SduiContext, useSdui } from './use-sdui'

interface Props {
  readonly components: readonly ComponentConfig[]
}

/**
 * Renders components, and omits those that throw an error. Error boundaries slow down long pages, so they are only added after an error.
 */
export class SduiComponents extends PureComponent<Props, { hasError: boolean }> {
  override state = { hasError: false }

  static getDerivedStateFromError = () => ({ hasError: true })

  override render() {
    const { components } = this.props
    const keys = getReactKeys(components)
    const render = this.state.hasError ? renderWithBoundary : renderComponent
    return components.map((component, index) => render(component, keys[index]))
  }
}

export const SduiComponent = ({ component }: { component: ComponentConfig }) => (
  <SduiComponents components={[component]} />
)

/** Renders the root component of a page. It has no error boundary, so that the caller can show an error page. */
export const SduiRoot = ({ component }: { component: ComponentConfig }) => renderComponent(component)

function renderComponent(component: ComponentConfig, key?: string) {
  const Widget = getWidget(component)
  const scopeName = getScopeName(component)
  // Wrap all containers, because adding the `ComponentScope` after a refetch would reset their state.
  if (scopeName === undefined && !('content' in component)) return <Widget key={key} {...component} />
  return (
    <ComponentScope key={key} name={scopeName}>
      <Widget {...component} />
    </ComponentScope>
  )
}

/** Creates a scope with unique component ids. Without a name, the children stay in the parent's scope. */
function ComponentScope({ name, children }: { readonly name: string | undefined; readonly children: ReactNode }) {
  const sdui = useSdui()
  return (
    <SduiContext value={name === undefined ? sdui : sdui.inScope(childScope(sdui.scope, name))}>{children}</SduiContext>
  )
}

const renderWithBoundary = (component: ComponentConfig, key?: string) => (
  <ErrorBoundary key={key} name={`${getRecordName(component)} ${component.id}`} fallback={() => null}>
    {renderComponent(component)}
  </ErrorBoundary>
)

/** Returns the React component that renders a component from the backend. */
export const getWidget = (component: ComponentConfig): ComponentType<object> => {
  const Widget = widgets.get(component.constructor)
  if (!Widget) throw new Error(`${getRecordName(component)} has no widget`)
  return Widget
}

/** Sets the widget of each component class. They import this file, so it can't import them. */
export function setWidgets(entries: Iterable<readonly [componentClass: unknown, widget: ComponentType<object>]>) {
  widgets = new Map(entries)
}
let widgets: ReadonlyMap<unknown, ComponentType<object>> = new Map()
