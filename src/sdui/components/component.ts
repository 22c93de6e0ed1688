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

/** Creates the base class that parses a component of this type. The name must also be exported from component-types.ts. */
export const componentRecord = <const F extends Fields>(name: keyof typeof types, fields: F) =>
  record(name, { id: string, ...fields })

/** Schemas of record fields that contain a child component, or a list of them. */
export const component = lazy<ComponentConfig>(() => componentSchema)
export const components = array(component)

/** Yields a component and all its descendants, depth first. */
export function* descendants(parent: ComponentConfig): Generator<ComponentConfig> {
  yield parent
  for (const child of getChildren(parent)) yield* descendants(child)
}

export const getChildren = (parent: ComponentConfig): readonly ComponentConfig[] =>
  childFields(parent).flatMap(
    // The cast is safe, because `childFields` only returns fields with a component, a list of components, or nothing.
    name => (getFieldValue(parent, name) as ComponentConfig | readonly ComponentConfig[] | undefined) ?? [],
  )

/** Returns the names of the fields with child components. They are cached by type, because a page can have thousands of components. */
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

/**
 * Returns a React key for each component of a list: its id, followed by a number if the id occurs more than once. The keys stay the same
 * after a refetch, even if other components were added or removed.
 */
export function getReactKeys(components: readonly ComponentConfig[]): readonly string[] {
  const counts = new Map<string, number>()
  return components.map(({ id }) => {
    const count = counts.get(id) ?? 0
    counts.set(id, count + 1)
    return count === 0 ? id : `${id}\n${count}`
  })
}

/** Called by `component-config.ts` with the schema of all component types. Importing it here would create a circular import. */
export function setComponentSchema(schema: Schema) {
  componentSchema = schema
}
let componentSchema: Schema
