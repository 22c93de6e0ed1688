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

/** Whatever the backend can put on a screen. A page is one of these, with others inside. */
export type ComponentConfig = AnyRecord & { readonly id: string }

/** Declares a type of component. Its name compiles once its folder has its line in component-types.ts. */
export const componentRecord = <const F extends Fields>(name: keyof typeof types, fields: F) =>
  record(name, { id: string, ...fields })

/** The components that a component holds. */
export const component = lazy<ComponentConfig>(() => reader)
export const components = array(component)

/** A component and all that it holds, as their records declare it. */
export function* descendants(holder: ComponentConfig): Generator<ComponentConfig> {
  yield holder
  for (const child of heldBy(holder)) yield* descendants(child)
}

/** The components that stand in another one. */
export const heldBy = (holder: ComponentConfig): readonly ComponentConfig[] =>
  holdingMembers(holder).flatMap(
    // Fields of these two kinds have components, one or a list.
    member => (getFieldValue(holder, member) as ComponentConfig | readonly ComponentConfig[] | undefined) ?? [],
  )

/** Pages may have thousands of components, but few types. */
function holdingMembers(holder: ComponentConfig): readonly string[] {
  const plan = fieldsOf(holder)
  let members = known.get(plan)
  if (!members) {
    const holds = plan.filter(({ field }) => field.codec === component.codec || field.codec === components.codec)
    members = holds.map(({ member }) => member)
    known.set(plan, members)
  }
  return members
}
const known = new Map<object, readonly string[]>()

/**
 * The keys by which components beside each other are known when their page is renewed: their ids, and their places only among those
 * with the same id.
 */
export function keysOf(components: readonly ComponentConfig[]): readonly string[] {
  const places = new Map<string, number>()
  return components.map(({ id }) => {
    const place = places.get(id) ?? 0
    places.set(id, place + 1)
    return place === 0 ? id : `${id}\n${place}`
  })
}

/** component-config.ts imports every component, so that none can import it: it names itself here when it is loaded. */
export function readComponentsBy(readable: Schema) {
  reader = readable
}
let reader: Schema
