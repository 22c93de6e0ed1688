import { later, list, type Readable } from '../../records'
import type { ComponentConfig } from '../component-config'

/** The components that a component holds. */
export const component = later<ComponentConfig>(() => reader)
export const components = list(component)

/** component-config.ts imports every component, so that none can import it: it names itself here when it is loaded. */
export function readComponentsBy(readable: Readable) {
  reader = readable
}
let reader: Readable
