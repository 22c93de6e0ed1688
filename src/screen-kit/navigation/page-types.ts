import type { InputParser } from './route'

/** All pages of a table of modules, each with what it is opened with. A parameter in a name stands for any text. */
export type ParamListOf<Modules> = {
  [Name in keyof RoutesOf<Modules> & string as Opened<Name>]: ArgumentOf<RoutesOf<Modules>[Name]>
}

/** The names of pages whose screen takes something else than what its row reads; never, if all is well. */
export type MismatchedRoutes<Modules> = {
  [Name in keyof RoutesOf<Modules>]: RoutesOf<Modules>[Name] extends {
    readonly screen: () => Promise<{ readonly default: (props: infer Props) => unknown }>
  }
    ? { readonly input: InputOf<RoutesOf<Modules>[Name]> } extends Props
      ? never
      : Name
    : Name
}[keyof RoutesOf<Modules>]

type RoutesOf<Modules> = Merged<
  {
    [Module in keyof Modules]: Modules[Module] extends
      | { routes: infer Routes }
      | (() => Promise<{ routes: infer Routes }>)
      ? Routes
      : never
  }[keyof Modules]
>
type Merged<Union> = (Union extends unknown ? (each: Union) => void : never) extends (all: infer All) => void
  ? All
  : never

type Opened<Name extends string> = Name extends `${infer Before}/:${infer After}`
  ? After extends `${string}/${infer Rest}`
    ? Opened<`${Before}/${string}/${Rest}`>
    : `${Before}/${string}`
  : Name

type ArgumentOf<Route> = Route extends { readonly input: InputParser<unknown, infer Argument> } ? Argument : undefined
type InputOf<Route> = Route extends { readonly input: (given: never) => infer Input } ? Input : undefined
