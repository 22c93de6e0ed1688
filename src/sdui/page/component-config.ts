import type { ComponentType } from 'react'
import { parseJson, union } from '../../records'
import './actions-event'
import { loadLazyWidgets, preloadLazyWidgets } from '../components/parts/lazy-widget'
import { type ComponentConfig as AnyComponent, setComponentSchema } from '../engine/component'
import { setWidgets } from '../engine/sdui-components'
import type { WidgetProps } from '../engine/widget-props'
import * as types from './component-types'

type Types = typeof types
type Widgets = {
  readonly [Type in keyof Types]: {
    readonly Widget: ComponentType<WidgetProps<InstanceType<Types[Type]['Component']>>>
  }
}
// `satisfies` checks that the props of each widget match the schema of its component.
const allTypes = Object.values(types satisfies Widgets)
setWidgets(allTypes.map(({ Component, Widget }) => [Component, Widget as ComponentType<object>]))

// Cast, because `Object.fromEntries` loses the types of the keys.
const variants = Object.fromEntries(Object.entries(types).map(([name, { Component }]) => [name, Component])) as {
  readonly [Type in keyof Types]: Types[Type]['Component']
}

/** The schema of all components. A page is a component that contains others. */
export const ComponentConfig = union('ComponentConfig', 'type', variants)
setComponentSchema(ComponentConfig)

export type ComponentConfig = AnyComponent

// Exported here, because only this file imports all components.
export { loadLazyWidgets }

/** Parses a page and preloads its lazy widgets, so that the whole page renders at once. */
export async function parseAndPreload(text: string): Promise<ComponentConfig> {
  const root = parseJson(ComponentConfig, text)
  await preloadLazyWidgets(root)
  return root
}
