import type { ComponentType } from 'react'
import type { PageCopies } from '../../copies/keys'
import type { Readable, ReadBy } from '../../records'
import type { Exits } from './exit'
import type { Flow } from './flow'
import type { Parameters } from './route-tree'
import type { Signal } from './signal'

/** A page that can be opened by name: its screen, what it takes, its texts, and how one leaves it. */
export interface Route<Input = unknown> {
  /** The screen is the file's default export, loaded when it is first needed. */
  readonly screen: () => Promise<{ default: ComponentType<{ input: Input }> }>
  /** Reads and checks what the page is opened with. */
  readonly input?: (given: RouteInput) => Input
  readonly copies?: PageCopies | ((input: Input) => PageCopies)
  readonly palette?: 'light' | 'dark'
  /** By default, a page closes, or leaves the module when nothing lies below it. */
  readonly exit?: Exits
  /** State that the pages of one flow share; it lives from the first of them on the stack to the last. */
  readonly flow?: Flow
  /** Runs each time the page is opened, before its screen is there. */
  readonly onOpen?: () => void
  /** Messages of the host, and signals of the module, after which the page's data is loaded anew. */
  readonly reloadOn?: readonly (string | Signal)[]
}

/**
 * The pages of one feature under its first segment: `moduleRoutes('pockets', { wall: { … } })` declares "pockets/wall".
 */
export const moduleRoutes = <Inputs extends Record<string, unknown>>(
  module: string,
  rows: { [Name in keyof Inputs]: Route<Inputs[Name]> },
): ModuleRoutes =>
  // A screen gets what its own row has read, so the rows can stand in one list.
  Object.entries(rows).map(([name, route]) => [`${module}/${name}`, route as Route])

export type ModuleRoutes = readonly (readonly [name: string, route: Route])[]

export interface RouteInput {
  readonly argument: unknown
  readonly parameters: Parameters
}

/** The page needs an argument of this kind: a record class, a field such as `flag`, or a reader of your own. */
export const argument =
  <R extends Readable>(kind: R) =>
  ({ argument }: RouteInput): ReadBy<R> => {
    if (argument === undefined || argument === null) throw new MissingRouteArgumentError()
    return checked(kind, argument)
  }

export const optionalArgument =
  <R extends Readable>(kind: R) =>
  ({ argument }: RouteInput): ReadBy<R> | undefined =>
    argument === undefined || argument === null ? undefined : checked(kind, argument)

/** The page's input is one segment of its name. */
export const parameter =
  (name: string) =>
  ({ parameters }: RouteInput): string => {
    const value = parameters[name]?.[0]
    if (value === undefined) throw new MissingRouteArgumentError()
    return value
  }

/** The host gives its arguments as text, so a page can be opened with the wrong thing. */
function checked<R extends Readable>(kind: R, value: unknown): ReadBy<R> {
  if (typeof kind === 'function' && !(value instanceof kind))
    throw new TypeError('The page was opened with another kind of argument')
  return (typeof kind === 'function' ? value : kind.read(value)) as ReadBy<R> // an instance of the class, or just read
}

export class MissingRouteArgumentError extends Error {
  override readonly name = 'MissingRouteArgumentError'
  override readonly message = 'Required router argument not found inside context settings'
}
