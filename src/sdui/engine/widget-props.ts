import type { ComponentConfig } from './component'

/** The props of a widget are the fields of its component record. */
export type WidgetProps<Component> = Omit<Component, Exclude<keyof ComponentConfig, 'id'>>
