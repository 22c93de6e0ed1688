import type { PageCopies } from '../../copies/define-copies'
import { type InferOutput, is, type Schema } from '../../records'
import type { PageErrorCopies } from '../copies'
import type { Emitter } from './emitter'
import type { FlowState } from './flow-state'
import type { BackHandler, Exit, Page, PageSession, VisitEnd } from './page'
import type { Parameters } from './route-tree'

/** Declares a page: its screen component, its parameters and texts, and the events after which it refetches its data. */
export interface Route {
  /** Imports the file whose default export is the screen component. The component receives `input` as a prop. */
  readonly screen: () => Promise<object>
  /** Parses and validates the parameters with which the page is opened. The result is passed to the screen. */
  readonly input?: (params: RouteParams, page: Page) => unknown
  /** The texts of the screen. */
  readonly copies?: PageCopies | ((input: never) => PageCopies | Promise<PageCopies>)
  /** The texts of the error view. Default: `PageErrorCopies`. */
  readonly errorCopies?: typeof PageErrorCopies
  readonly palette?: 'light' | 'dark'
  /** How the user leaves the page: with the back button, the button of an error view, or "Done". Default: the page closes. */
  readonly exit?: Exit
  /** What the back button does, if it differs from `exit`. */
  readonly back?: BackHandler
  /** State that this page shares with others, such as a draft. */
  readonly flow?: FlowState
  /** Called each time the page is opened, before its screen is rendered. */
  readonly onOpen?: (page: Page) => void
  /** Requests the data of the screen while its texts are loading. Only for pages whose texts the host translates. */
  readonly prefetch?: (page: Page, input: never, session: Promise<PageSession>) => Promise<unknown>
  /** Returns saved HTML of the page, which is shown at startup until React has loaded. */
  readonly snapshot?: (page: Page, session: PageSession) => Promise<HTMLElement | undefined>
  readonly onLoadError?: (page: Page) => unknown
  /** Handlers for messages of the host, by message id. They also run while another page covers this one. */
  readonly messageHandlers?: Readonly<Record<string, (params: string, page: Page) => void>>
  /** The events after which the page refetches its data: emitters, or ids of messages from the host. */
  readonly refetchOn?: readonly RefetchSource[]
}

/** For the `exit` of a route: ends the visit, which usually returns to the host. */
export const endVisit =
  (options?: VisitEnd): Exit =>
  page =>
    page.endVisit(options)

export type RefetchSource = string | Pick<Emitter, 'subscribe'>

/** Declares pages by their names: `defineRoutes('pockets', { wall: { … } })` declares the page "pockets/wall". */
export const defineRoutes = <const Prefix extends string, const Routes extends ModuleRoutes>(
  prefix: Prefix,
  routes: Routes & WithoutUnknownKeys<Routes>,
) =>
  Object.fromEntries(Object.entries<Route>(routes).map(([name, route]) => [`${prefix}/${name}`, route])) as {
    readonly [Name in keyof Routes & string as `${Prefix}/${Name}`]: Routes[Name]
  } // the template string above

export type ModuleRoutes = Readonly<Record<string, Route>>

/** Makes the compiler reject misspelled keys. */
type WithoutUnknownKeys<Routes> = {
  readonly [Name in keyof Routes]: { readonly [Key in Exclude<keyof Routes[Name], keyof Route>]: never }
}

export interface RouteParams {
  /** The `argument` option of `page.open`, or the arguments from the host. */
  readonly argument: unknown
  /** The parameters in the page's name: path parameters and query parameters. */
  readonly parameters: Parameters
}

/** Parses the input of a page. `argumentType` only exists for the compiler, which checks the argument of `page.open`. */
export type InputParser<Input, Argument = undefined> = ((params: RouteParams, page: Page) => Input) & {
  readonly argumentType?: Argument
}

/** Parses the argument of a page that requires one. The schema is a record class, or a type such as `array(nested(Pocket))`. */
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

/** Parses a parameter in the name of a page, such as `contract_code` in "home/:contract_code". */
export const parameter =
  (name: string): InputParser<string> =>
  ({ parameters }) => {
    const value = parameters[name]?.[0]
    if (!value) throw new MissingRouteArgumentError()
    return value
  }

/** Checks an argument at runtime, because the host can open pages with any value. */
function validate<R extends Schema>(schema: R, value: unknown): InferOutput<R> {
  if (!is(schema, value)) throw new TypeError('The page was opened with an argument of the wrong type')
  return value as InferOutput<R> // checked above
}

export class MissingRouteArgumentError extends Error {
  override readonly name = 'MissingRouteArgumentError'
  override readonly message = 'Required router argument not found inside context settings'
}
