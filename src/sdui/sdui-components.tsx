import { type ComponentType, PureComponent, type ReactNode } from 'react'
import { recordNameOf } from '../records'
import { ErrorBoundary } from '../screen-kit/error-boundary'
import type { ComponentConfig } from './component-config'
import * as types from './component-types'
import { keysOf } from './components/component'
import { scopeIn, scopeNameOf } from './page/scopes'
import { CurrentSduiPage, useSdui } from './use-sdui'
import type { WidgetProps } from './widget-props'

interface Props {
  readonly of: readonly ComponentConfig[]
}

/**
 * Draws components one after the other. They stand free, since a boundary for each would cost a long page dearly; when one
 * throws, all are drawn once more, each behind its own, so that it takes down itself alone.
 */
export class SduiComponents extends PureComponent<Props, { broken: boolean }> {
  override state = { broken: false }

  static getDerivedStateFromError = () => ({ broken: true })

  override render() {
    const { of } = this.props
    const keys = keysOf(of)
    const drawOne = this.state.broken ? drawAlone : draw
    return of.map((component, place) => drawOne(component, keys[place]))
  }
}

export const SduiComponent = ({ of }: { of: ComponentConfig }) => <SduiComponents of={[of]} />

/** The component that is the page itself. When it can't be drawn, whoever shows the page has to know. */
export const SduiRoot = ({ of }: { of: ComponentConfig }) => draw(of)

/** A component's fields are its widget's props. */
function draw(component: ComponentConfig, key?: string) {
  const Widget = widgetOf(component)
  const part = scopeNameOf(component)
  // A card may become a part while somebody types in it.
  if (part === undefined && !('content' in component)) return <Widget key={key} {...component} />
  return (
    <SduiPart key={key} name={part}>
      <Widget {...component} />
    </SduiPart>
  )
}

/** What stands in it belongs to this part of the page alone, where that has a name. */
function SduiPart({ name, children }: { readonly name: string | undefined; readonly children: ReactNode }) {
  const sdui = useSdui()
  return (
    <CurrentSduiPage value={name === undefined ? sdui : sdui.inScope(scopeIn(sdui.scope, name))}>
      {children}
    </CurrentSduiPage>
  )
}

const drawAlone = (component: ComponentConfig, key?: string) => (
  <ErrorBoundary key={key} name={`${recordNameOf(component)} ${component.id}`} fallback={() => null}>
    {draw(component)}
  </ErrorBoundary>
)

type Types = typeof types
type Widgets = {
  readonly [Type in keyof Types]: {
    readonly Widget: ComponentType<WidgetProps<InstanceType<Types[Type]['Component']>>>
  }
}

const widgetOf = (component: ComponentConfig) =>
  // Each type has the widget that takes its fields.
  (types satisfies Widgets)[recordNameOf(component) as keyof Types].Widget as ComponentType<object>
