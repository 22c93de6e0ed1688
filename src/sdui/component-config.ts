import { parseJson, union } from '../records'
import './actions/actions-event'
import * as types from './component-types'
import { type ComponentConfig as AnyComponent, readComponentsBy } from './components/component'
import { preloadInputs } from './input-widget'

type Types = typeof types
// The entries of a table, put together again.
const variants = Object.fromEntries(Object.entries(types).map(([name, { Component }]) => [name, Component])) as {
  readonly [Type in keyof Types]: Types[Type]['Component']
}

/** Reads what the backend puts on a screen. */
export const ComponentConfig = union('ComponentConfig', 'type', variants)
readComponentsBy(ComponentConfig)

export type ComponentConfig = AnyComponent

/** Reads a page that is shown as soon as it can be drawn whole. */
export async function readWhole(text: string): Promise<ComponentConfig> {
  const root = parseJson(ComponentConfig, text)
  await preloadInputs(root)
  return root
}
