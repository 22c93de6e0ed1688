import { nested, record, string } from '../../records'

/** The name of one of the looks that a component's widget has. */
export class ComponentStyle extends record('ComponentStyle', { name: string }) {}

export const style = nested(ComponentStyle)
