import { type ComponentType, PureComponent } from 'react'
import { nameOf } from '../records'
import { ErrorBoundary } from '../screen-kit/error-boundary'
import type { ComponentConfig } from './component-config'
import { componentWidgets } from './component-widgets'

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
    return this.state.broken ? of.map(drawAlone) : of.map(draw)
  }
}

export const SduiComponent = ({ of }: { of: ComponentConfig }) => <SduiComponents of={[of]} />

/** A component's fields are its widget's props. Components keep their places, and their ids may repeat. */
function draw(component: ComponentConfig, place: number) {
  const Widget = widgetOf(component)
  return <Widget key={place} {...component} />
}

const drawAlone = (component: ComponentConfig, place: number) => (
  <ErrorBoundary key={place} name={`${nameOf(component)} ${component.id}`} fallback={() => null}>
    {draw(component, place)}
  </ErrorBoundary>
)

const widgetOf = (component: ComponentConfig) =>
  // The table gives each type the widget that takes its fields.
  componentWidgets[nameOf(component) as keyof typeof componentWidgets] as ComponentType<object>
