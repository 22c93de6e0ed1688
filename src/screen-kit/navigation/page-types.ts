import type { InputParser } from './route'

/** Maps the names of all pages to the types of their arguments. A path parameter such as ":path" becomes `${string}`. */
export type ParamListOf<Modules> = {
  [Name in keyof RoutesOf<Modules> & string as NamePattern<Name>]: ArgumentOf<RoutesOf<Modules>[Name]>
}

/** The names of pages whose route doesn't provide the `input` that the screen expects, or `never` if there are none. */
export type MismatchedRoutes<Modules> = {
  [Name in keyof RoutesOf<Modules>]: RoutesOf<Modules>[Name] extends {
    readonly screen: () => Promise<{ readonly default: (props: infer Props) => unknown }>
  }
    ? { readonly input: InputOf<RoutesOf<Modules>[Name]> } extends Props
      ? never
      : Name
    : Name
}[keyof RoutesOf<Modules>]

type RoutesOf<Modules> = UnionToIntersection<
  {
    [Module in keyof Modules]: Modules[Module] extends
      | { routes: infer Routes }
      | (() => Promise<{ routes: infer Routes }>)
      ? Routes
      : never
  }[keyof Modules]
>
type UnionToIntersection<Union> = (Union extends unknown ? (each: Union) => void : never) extends (
  all: infer All,
) => void
  ? All
  : never

type NamePattern<Name extends string> = Name extends `${infer Before}/:${infer After}`
  ? After extends `${string}/${infer Rest}`
    ? NamePattern<`${Before}/${string}/${Rest}`>
    : `${Before}/${string}`
  : Name

type ArgumentOf<Route> = Route extends { readonly input: InputParser<unknown, infer Argument> } ? Argument : undefined
type InputOf<Route> = Route extends { readonly input: (params: never) => infer Input } ? Input : undefined
