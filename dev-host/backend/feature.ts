/**
 * Defines the backend data and routes of one feature:
 *
 *     import data from './notifications.json'
 *
 *     export const notifications = feature(data, {
 *       'get zeltoPay notification/api/:country/preferences': ({ data }) => data,
 *       'put zeltoPay notification/api/:country/preferences': ({ data, body }) => { … },
 *     })
 *
 * - The name of a route consists of the HTTP method, the service and the path. `zeltoPay|rewardsMx` matches two services, `:id` one
 *   segment of the path, and `*` any text.
 * - The returned value is sent as JSON. `{ es, pt, en }` is replaced by the text in the user's language, and "picture:card-violet" by the
 *   URL of an image. In Mexico, `'es-MX'` replaces `es` if it exists. To return an error, throw a `BackendError`.
 * - Changes to `data` are kept until the host restarts. If the data depends on the country, pass a function:
 *   `feature(country => withLocalAmounts(data, country), { … })`.
 */
export const feature = <Data extends object>(
  data: Data | ((country: string) => Data),
  routes: Readonly<Record<`${string} ${string} ${string}`, Route<Data>>>,
  topics: Readonly<Record<string, Topic<Data>>> = {},
): Feature<Data> => ({ initialData: typeof data === 'function' ? data : () => data, routes, topics })

export interface Feature<Data extends object = object> {
  readonly initialData: (country: string) => Data
  readonly routes: Readonly<Record<string, Route<Data>>>
  /** Functions that return the events of a realtime topic, by the path of the topic. */
  readonly topics: Readonly<Record<string, Topic<Data>>>
}

type Route<Data> = BivariantFunction<(context: RequestContext<Data>) => unknown>
type Topic<Data> = BivariantFunction<
  (context: Pick<RequestContext<Data>, 'data' | 'params' | 'country'>) => readonly unknown[]
>

export interface RequestContext<Data> {
  readonly data: Data
  /** Returns the data of another feature. */
  readonly dataOf: <Other extends object>(feature: Feature<Other>) => Other
  /** The values of path parameters such as `:id`. */
  readonly params: Readonly<Record<string, string>>
  readonly query: URLSearchParams
  readonly body: Readonly<Record<string, unknown>>
  readonly headers: Readonly<Record<string, string>>
  /** The country in the settings of the host. The path may contain another one. */
  readonly country: string
  readonly userName: string | undefined
}

/** An error response. If it has a `code`, the module knows that the request was rejected. Otherwise, its result is unknown. */
export class BackendError extends Error {
  constructor(message: string, code?: string) {
    super(code ? JSON.stringify({ code, message }) : message)
  }
}

/** Lets features with different data types be in the same array. TypeScript compares the parameters of methods less strictly. */
type BivariantFunction<F extends (context: never) => unknown> = {
  run(context: Parameters<F>[0]): ReturnType<F>
}['run']
