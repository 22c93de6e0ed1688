import {
  type AnyRecord,
  array,
  type Fields,
  fieldsOf,
  getFieldValue,
  lazy,
  record,
  type Schema,
  string,
} from '../../records'
import type * as types from '../page/component-types'

/** A component from the backend. A page is a component that contains others. */
export type ComponentConfig = AnyRecord & { readonly id: string }

/** Creates the base class for a component type. The name must also be exported from `component-types.ts`. */
export const componentRecord = <const F extends Fields>(name: keyof typeof types, fields: F) =>
  record(name, { id: string, ...fields })

/** Schemas for fields that contain child components. */
export const component = lazy<ComponentConfig>(() => componentSchema)
export const components = array(component)

/** Yields a component and all its descendants, depth first. */
export function* descendants(parent: ComponentConfig): Generator<ComponentConfig> {
  yield parent
  for (const child of getChildren(parent)) yield* descendants(child)
}

export const getChildren = (parent: ComponentConfig): readonly ComponentConfig[] =>
  childFields(parent).flatMap(
    // The cast is safe, because `childFields` only returns the names of fields with components.
    name => (getFieldValue(parent, name) as ComponentConfig | readonly ComponentConfig[] | undefined) ?? [],
  )

/** Returns the names of the fields with child components. Cached, because a page can have thousands of components. */
function childFields(parent: ComponentConfig): readonly string[] {
  const fields = fieldsOf(parent)
  let names = childFieldsByType.get(fields)
  if (!names) {
    names = fields
      .filter(({ field }) => field.codec === component.codec || field.codec === components.codec)
      .map(({ name }) => name)
    childFieldsByType.set(fields, names)
  }
  return names
}
const childFieldsByType = new Map<object, readonly string[]>()

/** Returns a React key for each component: its id, followed by a number if the id isn't unique. */
export function getReactKeys(components: readonly ComponentConfig[]): readonly string[] {
  const counts = new Map<string, number>()
  return components.map(({ id }) => {
    const count = counts.get(id) ?? 0
    counts.set(id, count + 1)
    return count === 0 ? id : `${id}\n${count}`
  })
}

/** Avoids a circular import: `component-config.ts` passes its schema to this function. */
export function setComponentSchema(schema: Schema) {
  componentSchema = schema
}
let componentSchema: Schema
