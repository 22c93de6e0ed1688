import type { PageCopies } from '../../copies/define-copies'
import { type InferOutput, is, type Schema } from '../../records'
import type { PageErrorCopies } from '../copies'
import type { Emitter } from './emitter'
import type { Exits } from './exit'
import type { FlowState } from './flow-state'
import type { PageSession } from './load-page'
import type { Page } from './page'
import type { Parameters } from './route-tree'

/** A page that can be opened by name: its screen, what it takes, its texts, and how one leaves it. */
export interface Route {
  /** The screen is the file's default export, loaded when it is first needed. It gets `input`. */
  readonly screen: () => Promise<object>
  /** Reads and checks what the page is opened with. */
  readonly input?: (given: RouteParams, page: Page) => unknown
  readonly copies?: PageCopies | ((input: never) => PageCopies | Promise<PageCopies>)
  /** What stands there when the texts can't be loaded, where the module has its own words for it. */
  readonly errorCopies?: typeof PageErrorCopies
  readonly palette?: 'light' | 'dark'
  /** By default, a page closes, or leaves the module when nothing lies below it. */
  readonly exit?: Exits
  /** State that the pages of one flow share; it lives from the first of them on the stack to the last. */
  readonly flow?: FlowState
  /** Runs each time the page is opened, before its screen is there. */
  readonly onOpen?: (page: Page) => void
  /**
   * Asks for what the screen shows first, behind the questions for its texts rather than after their answers. Only for pages
   * whose texts the host translates.
   */
  readonly prefetch?: (page: Page, input: never, session: Promise<PageSession>) => Promise<unknown>
  /** What the page looked like when it was last seen. The module begins with it, until it can draw. */
  readonly snapshot?: (page: Page, session: PageSession) => Promise<HTMLElement | undefined>
  /** Reports that the page, or what it is about, couldn't be loaded. */
  readonly onLoadError?: (page: Page) => unknown
  /** Messages of the host that the page takes from its opening on, also while it is covered: they change what its flow holds. */
  readonly messageHandlers?: Readonly<Record<string, (params: string, page: Page) => void>>
  /** Messages of the host, and signals of the module, after which the page's data is loaded anew. */
  readonly refetchOn?: readonly RefetchSource[]
}

export type RefetchSource = string | Pick<Emitter, 'subscribe'>

/**
 * The pages of one feature under its first segment: `moduleRoutes('pockets', { wall: { … } })` declares "pockets/wall".
 */
export const moduleRoutes = <const Module extends string, const Rows extends Readonly<Record<string, Route>>>(
  module: Module,
  rows: Rows,
) =>
  Object.fromEntries(Object.entries(rows).map(([name, route]) => [`${module}/${name}`, route])) as {
    readonly [Name in keyof Rows & string as `${Module}/${Name}`]: Rows[Name]
  } // just named so

export type ModuleRoutes = Readonly<Record<string, Route>>

export interface RouteParams {
  readonly argument: unknown
  readonly parameters: Parameters
}

/** Reads a page's input. `takes` is only for the compiler: what the page is opened with. */
export type InputParser<Input, Argument = undefined> = ((given: RouteParams, page: Page) => Input) & {
  readonly takes?: Argument
}

/** The page needs an argument of this kind: a record class, or a field such as `flag` or `list(nested(Pocket))`. */
export const argument =
  <R extends Schema>(kind: R): InputParser<InferOutput<R>, InferOutput<R>> =>
  ({ argument }) => {
    if (argument === undefined || argument === null) throw new MissingRouteArgumentError()
    return checked(kind, argument)
  }

export const optionalArgument =
  <R extends Schema>(kind: R): InputParser<InferOutput<R> | undefined, InferOutput<R> | undefined> =>
  ({ argument }) =>
    argument === undefined || argument === null ? undefined : checked(kind, argument)

/** The page's input is one segment of its name. */
export const parameter =
  (name: string): InputParser<string> =>
  ({ parameters }) => {
    const value = parameters[name]?.[0]
    if (!value) throw new MissingRouteArgumentError()
    return value
  }

/** The host gives its arguments as text, so a page can be opened with the wrong thing. */
function checked<R extends Schema>(kind: R, value: unknown): InferOutput<R> {
  if (!is(kind, value)) throw new TypeError('The page was opened with another kind of argument')
  return value as InferOutput<R> // just checked
}

export class MissingRouteArgumentError extends Error {
  override readonly name = 'MissingRouteArgumentError'
  override readonly message = 'Required router argument not found inside context settings'
}
