import { nested, record, string } from '../../../records'

/** The name of a style variant. Each widget defines the variants that it supports. */
export class ComponentStyle extends record('ComponentStyle', { name: string }) {}

export const style = nested(ComponentStyle)
