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
import type * as types from '../component-types'

/** Any component that the backend can send. A page is a component that contains others. */
export type ComponentConfig = AnyRecord & { readonly id: string }

/** Declares the record of a component type. The name must also be exported from component-types.ts. */
export const componentRecord = <const F extends Fields>(name: keyof typeof types, fields: F) =>
  record(name, { id: string, ...fields })

/** Fields for a child component and for a list of them. */
export const component = lazy<ComponentConfig>(() => componentSchema)
export const components = array(component)

/** Yields a component and all its descendants, depth first. */
export function* descendants(parent: ComponentConfig): Generator<ComponentConfig> {
  yield parent
  for (const child of heldBy(parent)) yield* descendants(child)
}

/** Returns the direct children of a component. */
export const heldBy = (parent: ComponentConfig): readonly ComponentConfig[] =>
  childFields(parent).flatMap(
    // The codec of these fields guarantees that the value is a component, a list of components, or undefined.
    member => (getFieldValue(parent, member) as ComponentConfig | readonly ComponentConfig[] | undefined) ?? [],
  )

/** Returns the fields that contain components. Cached by type, because pages may have thousands of components but only a few types. */
function childFields(parent: ComponentConfig): readonly string[] {
  const fields = fieldsOf(parent)
  let members = childFieldsByType.get(fields)
  if (!members) {
    const fieldsWithChildren = fields.filter(
      ({ field }) => field.codec === component.codec || field.codec === components.codec,
    )
    members = fieldsWithChildren.map(({ name }) => name)
    childFieldsByType.set(fields, members)
  }
  return members
}
const childFieldsByType = new Map<object, readonly string[]>()

/**
 * Returns a React key for each component of a list: its id, followed by a number if the id occurs more than once. The keys stay the same
 * after a refetch, even if other components were added or removed.
 */
export function keysOf(components: readonly ComponentConfig[]): readonly string[] {
  const counts = new Map<string, number>()
  return components.map(({ id }) => {
    const count = counts.get(id) ?? 0
    counts.set(id, count + 1)
    return count === 0 ? id : `${id}\n${count}`
  })
}

/** Called by component-config.ts with the schema of all components. Components cannot import that schema, because it imports them. */
export function readComponentsBy(schema: Schema) {
  componentSchema = schema
}
let componentSchema: Schema
