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
 * The name of a route consists of the HTTP method, the service and the path. `zeltoPay|rewardsMx` matches two services, and `*`
 * the rest of a path. The returned value is sent as JSON: `{ es, pt, en }` is replaced by the text in the user's language, and
 * "picture:card-violet" by the URL of an image. Changes to `data` are kept until the host restarts. To return an error, throw a
 * `BackendError`.
 *
 * Data that depends on the country is a function: `feature(country => withLocalAmounts(data, country), { … })`.
 */
export const feature = <Data extends object>(
  data: Data | ((country: string) => Data),
  routes: Readonly<Record<`${string} ${string} ${string}`, Route<Data>>>,
  topics: Readonly<Record<string, Topic<Data>>> = {},
): Feature<Data> => ({ dataIn: typeof data === 'function' ? data : () => data, routes, topics })

export interface Feature<Data extends object = object> {
  readonly dataIn: (country: string) => Data
  readonly routes: Readonly<Record<string, Route<Data>>>
  /** Returns the events of each realtime topic, in chronological order. */
  readonly topics: Readonly<Record<string, Topic<Data>>>
}

type Route<Data> = BivariantFunction<(context: RequestContext<Data>) => unknown>
type Topic<Data> = BivariantFunction<
  (context: Pick<RequestContext<Data>, 'data' | 'path' | 'country'>) => readonly unknown[]
>

export interface RequestContext<Data> {
  readonly data: Data
  /** Returns the data of another feature. */
  readonly dataOf: <Other extends object>(feature: Feature<Other>) => Other
  /** The path parameters, such as `:id`. */
  readonly path: Readonly<Record<string, string>>
  readonly query: URLSearchParams
  readonly body: Readonly<Record<string, unknown>>
  readonly headers: Readonly<Record<string, string>>
  /** The phone's country, which may differ from the one in the path. */
  readonly country: string
  readonly userName: string | undefined
}

/** An error response. With a `code`, the module treats the request as rejected. Without one, its result is unknown. */
export class BackendError extends Error {
  constructor(message: string, code?: string) {
    super(code ? JSON.stringify({ code, message }) : message)
  }
}

/** Methods have bivariant parameters, so features with different data types can be in the same array. */
type BivariantFunction<F extends (context: never) => unknown> = {
  run(context: Parameters<F>[0]): ReturnType<F>
}['run']
