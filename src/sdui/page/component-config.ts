import { parseJson, union } from '../../records'
import './actions-event'
import { preloadInputs } from '../components/input-widget'
import { type ComponentConfig as AnyComponent, setComponentSchema } from '../engine/component'
import * as types from './component-types'

type Types = typeof types
// Cast, because `Object.fromEntries` loses the types of the keys.
const variants = Object.fromEntries(Object.entries(types).map(([name, { Component }]) => [name, Component])) as {
  readonly [Type in keyof Types]: Types[Type]['Component']
}

/** The schema of all components. A page is a component that contains others. */
export const ComponentConfig = union('ComponentConfig', 'type', variants)
setComponentSchema(ComponentConfig)

export type ComponentConfig = AnyComponent

/** Parses a page and preloads its lazy-loaded input components, so that the whole page renders at once. */
export async function parseAndPreload(text: string): Promise<ComponentConfig> {
  const root = parseJson(ComponentConfig, text)
  await preloadInputs(root)
  return root
}
