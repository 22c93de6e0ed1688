/**
 * The part of the backend that serves one feature:
 *
 *     import data from './notifications.json'
 *
 *     export const notifications = feature(data, {
 *       'get zeltoPay notification/api/:country/preferences': ({ data }) => data,
 *       'put zeltoPay notification/api/:country/preferences': ({ data, body }) => { … },
 *     })
 *
 * A route is named by method, service (or several, "zeltoPay|rewardsMx") and path; `*` takes the rest of a path. What it
 * returns is sent as JSON, in which `{ es, pt, en }` stands for the text in the user's language and "picture:card-violet"
 * for the address of a picture. What it changes in `data` lasts until the host restarts. It refuses with
 * `throw new Refusal(…)`.
 *
 * Data that differs by country is given as a function: `feature(country => withLocalAmounts(data, country), { … })`.
 */
export const feature = <Data extends object>(
  data: Data | ((country: string) => Data),
  routes: Readonly<Record<`${string} ${string} ${string}`, Route<Data>>>,
  topics: Readonly<Record<string, Topic<Data>>> = {},
): Feature<Data> => ({ dataIn: typeof data === 'function' ? data : () => data, routes, topics })

export interface Feature<Data extends object = object> {
  readonly dataIn: (country: string) => Data
  readonly routes: Readonly<Record<string, Route<Data>>>
  /** The events of each realtime topic, in their order. */
  readonly topics: Readonly<Record<string, Topic<Data>>>
}

type Route<Data> = BivariantFunction<(context: RequestContext<Data>) => unknown>
type Topic<Data> = BivariantFunction<
  (context: Pick<RequestContext<Data>, 'data' | 'path' | 'country'>) => readonly unknown[]
>

export interface RequestContext<Data> {
  readonly data: Data
  /** What another feature holds. */
  readonly dataOf: <Other extends object>(feature: Feature<Other>) => Other
  /** The named parts of the path. */
  readonly path: Readonly<Record<string, string>>
  readonly query: URLSearchParams
  readonly body: Readonly<Record<string, unknown>>
  readonly headers: Readonly<Record<string, string>>
  /** Of the phone, whatever the path says. */
  readonly country: string
  readonly userName: string | undefined
}

/** The backend's no. With a code, the module can tell why. */
export class BackendError extends Error {
  constructor(message: string, code?: string) {
    super(code ? JSON.stringify({ code, message }) : message)
  }
}

/** A function that is checked like a method, so that features with different data fit into one list. */
type BivariantFunction<F extends (context: never) => unknown> = {
  run(context: Parameters<F>[0]): ReturnType<F>
}['run']
