import { nested, record, string } from '../../records'

/** The style variant of a component. Each widget defines the names that it supports. */
export class ComponentStyle extends record('ComponentStyle', { name: string }) {}

export const style = nested(ComponentStyle)
