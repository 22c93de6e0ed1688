import type { PageCopies } from '../../copies/define-copies'
import { type InferOutput, is, type Schema } from '../../records'
import type { PageErrorCopies } from '../copies'
import type { Emitter } from './emitter'
import type { Exits } from './exit'
import type { FlowState } from './flow-state'
import type { PageSession } from './load-page'
import type { Page } from './page'
import type { Parameters } from './route-tree'

/** Declares a page that can be opened by its name. */
export interface Route {
  /** Imports the file whose default export is the screen component. The component receives `input` as a prop. */
  readonly screen: () => Promise<object>
  /** Parses and validates the parameters with which the page is opened. */
  readonly input?: (params: RouteParams, page: Page) => unknown
  /** The texts that are loaded before the screen is rendered. */
  readonly copies?: PageCopies | ((input: never) => PageCopies | Promise<PageCopies>)
  /** The texts of the error view if the page can't be loaded. By default, they are the same for all modules. */
  readonly errorCopies?: typeof PageErrorCopies
  readonly palette?: 'light' | 'dark'
  /** By default, the page closes, and the module returns to the host if there is no page below. */
  readonly exit?: Exits
  /** The state that this page shares with other pages of its flow. */
  readonly flow?: FlowState
  /** Called each time the page is opened, before its screen is rendered. */
  readonly onOpen?: (page: Page) => void
  /** Requests the first data of the screen at the same time as its translations. Only for pages whose texts the host translates. */
  readonly prefetch?: (page: Page, input: never, session: Promise<PageSession>) => Promise<unknown>
  /** Returns the HTML that the page had the last time. It is shown during the start of the module, until React can render the page. */
  readonly snapshot?: (page: Page, session: PageSession) => Promise<HTMLElement | undefined>
  /** Called when the page can't be loaded, for example to send an analytics event. */
  readonly onLoadError?: (page: Page) => unknown
  /** Handlers for messages of the host that change the flow state. They run from the opening of the page on, even while it is covered. */
  readonly messageHandlers?: Readonly<Record<string, (params: string, page: Page) => void>>
  /** Ids of host messages, and emitters of the module, after which the page refetches its data. */
  readonly refetchOn?: readonly RefetchSource[]
}

export type RefetchSource = string | Pick<Emitter, 'subscribe'>

/** Declares the routes of a module: `moduleRoutes('pockets', { wall: { … } })` declares the page "pockets/wall". */
export const moduleRoutes = <const Module extends string, const Routes extends ModuleRoutes>(
  module: Module,
  routes: Routes & WithoutUnknownKeys<Routes>,
) =>
  Object.fromEntries(Object.entries<Route>(routes).map(([name, route]) => [`${module}/${name}`, route])) as {
    readonly [Name in keyof Routes & string as `${Module}/${Name}`]: Routes[Name]
  } // the template string above

export type ModuleRoutes = Readonly<Record<string, Route>>

/** Makes the compiler reject misspelled keys, which it otherwise accepts when it infers the type of an object. */
type WithoutUnknownKeys<Routes> = {
  readonly [Name in keyof Routes]: { readonly [Key in Exclude<keyof Routes[Name], keyof Route>]: never }
}

/** The values with which a page is opened. */
export interface RouteParams {
  readonly argument: unknown
  /** Parameters from the name of the page, including its query. */
  readonly parameters: Parameters
}

/** Parses the input of a page. The property `takes` exists only as a type: the argument that callers of `page.open` must provide. */
export type InputParser<Input, Argument = undefined> = ((params: RouteParams, page: Page) => Input) & {
  readonly argumentType?: Argument
}

/** The page requires an argument of this type: a record class, or a field such as `boolean` or `array(nested(Pocket))`. */
export const argument =
  <R extends Schema>(schema: R): InputParser<InferOutput<R>, InferOutput<R>> =>
  ({ argument }) => {
    if (argument === undefined || argument === null) throw new MissingRouteArgumentError()
    return validate(schema, argument)
  }

export const optionalArgument =
  <R extends Schema>(schema: R): InputParser<InferOutput<R> | undefined, InferOutput<R> | undefined> =>
  ({ argument }) =>
    argument === undefined || argument === null ? undefined : validate(schema, argument)

/** The input is a parameter from the page's name, such as `contract_code` in "home/:contract_code". */
export const parameter =
  (name: string): InputParser<string> =>
  ({ parameters }) => {
    const value = parameters[name]?.[0]
    if (!value) throw new MissingRouteArgumentError()
    return value
  }

/** The compiler checks the arguments only for pages that the module opens. The host can send any value. */
function validate<R extends Schema>(schema: R, value: unknown): InferOutput<R> {
  if (!is(schema, value)) throw new TypeError('The page was opened with an argument of the wrong type')
  return value as InferOutput<R> // checked above
}

export class MissingRouteArgumentError extends Error {
  override readonly name = 'MissingRouteArgumentError'
  override readonly message = 'Required router argument not found inside context settings'
}
