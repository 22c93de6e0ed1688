import type { AnyRecord } from '../../records'

/** The props of a widget are the fields of its component record. */
export type WidgetProps<Component> = Omit<Component, keyof AnyRecord>
