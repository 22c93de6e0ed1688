import type { AnyRecord } from '../records'

/** A component's widget gets the component's fields. */
export type WidgetProps<Component> = Omit<Component, keyof AnyRecord>
