import { type AnyRecord, type Fields, later, list, memberOf, planOf, type Readable, record, text } from '../../records'
import type * as types from '../component-types'

/** Whatever the backend can put on a screen. A page is one of these, with others inside. */
export type ComponentConfig = AnyRecord & { readonly id: string }

/** Declares a type of component. Its name compiles once its folder has its line in component-types.ts. */
export const componentRecord = <const F extends Fields>(name: keyof typeof types, fields: F) =>
  record(name, { id: text, ...fields })

/** The components that a component holds. */
export const component = later<ComponentConfig>(() => reader)
export const components = list(component)

/** A component and all that it holds, as their records declare it. */
export function* within(holder: ComponentConfig): Generator<ComponentConfig> {
  yield holder
  for (const { member, field } of planOf(holder)) {
    if (field.kind !== component.kind && field.kind !== components.kind) continue
    // Fields of these two kinds have components, one or a list.
    const held = memberOf(holder, member) as ComponentConfig | readonly ComponentConfig[] | undefined
    for (const child of [held ?? []].flat()) yield* within(child)
  }
}

/** component-config.ts imports every component, so that none can import it: it names itself here when it is loaded. */
export function readComponentsBy(readable: Readable) {
  reader = readable
}
let reader: Readable
