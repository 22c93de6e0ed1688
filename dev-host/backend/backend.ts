import type { DevelopmentHost } from '../host/development-host'
import { personOf } from '../host/settings'
import { pictureByName, pictureFor } from '../pictures'
import { BackendError, type Feature } from './feature'
import { features } from './features'

/** Simulates the backend. Each host has its own data, so that tests don't affect each other. */
export class Backend {
  private readonly data: Record<string, Map<Feature, object>> = {}

  constructor(private readonly host: DevelopmentHost) {}

  /** Returns the data of a feature in the phone's country. */
  dataOf<Data extends object>(feature: Feature<Data>): Data {
    const { country } = this.host.settings
    this.data[country] ??= new Map()
    const data = this.data[country].get(feature) ?? structuredClone(feature.dataIn(country))
    this.data[country].set(feature, data)
    return data as Data // the map stores each feature's own data type
  }

  /** Returns the reply to a request as JSON, which contains either the response body or an error message. */
  async handleRequest({ requestMethod, requestApi, path, body, extraHeader }: SentRequest): Promise<string> {
    const [address = '', query] = path.split('?')
    try {
      const { feature, run, params } = findRoute(routes, `${requestMethod} ${requestApi} ${address}`)
      const response = await run({
        data: this.dataOf(feature),
        dataOf: other => this.dataOf(other),
        path: params,
        query: new URLSearchParams(query),
        body,
        headers: extraHeader,
        country: this.host.settings.country,
        userName: personOf(this.host.settings)?.name,
      })
      return JSON.stringify({ result: this.serialize(response), requestResultType: 'success' })
    } catch (error) {
      const message = error instanceof Error ? error.message : String(error)
      if (!(error instanceof BackendError)) this.host.journal.warn(message)
      return JSON.stringify({ message, requestResultType: 'error' })
    }
  }

  /** Returns the events of a realtime topic as JSON. */
  getEvents(path: string): string[] {
    try {
      const { feature, run, params } = findRoute(topics, path)
      return run({ data: this.dataOf(feature), path: params, country: this.host.settings.country }).map(event =>
        this.serialize(event),
      )
    } catch (error) {
      this.host.journal.warn(String(error))
      return []
    }
  }

  private serialize(response: unknown): string {
    const language = this.host.settings.language.slice(0, 2)
    return (
      JSON.stringify(response, (_, value) => {
        if (isTranslated(value)) return value[language] ?? value.es
        if (typeof value === 'string' && value.startsWith('picture:')) return imageUrl(value.slice('picture:'.length))
        return value
      }) ?? ''
    )
  }
}

export interface SentRequest {
  readonly requestMethod: string
  readonly requestApi: string
  readonly path: string
  readonly body: Readonly<Record<string, unknown>>
  readonly extraHeader: Readonly<Record<string, string>>
}

const routes = features.flatMap(feature =>
  Object.entries(feature.routes).map(([name, run]) => ({ feature, run, pattern: patternOf(name) })),
)
const topics = features.flatMap(feature =>
  Object.entries(feature.topics).map(([name, run]) => ({ feature, run, pattern: patternOf(name) })),
)

/** Returns the first route that matches a name, and its path parameters. */
function findRoute<Route extends { pattern: RegExp }>(routes: readonly Route[], name: string) {
  for (const route of routes) {
    const match = route.pattern.exec(name)
    if (match) return { ...route, params: decodeParams(match.groups) }
  }
  throw new Error(`dev-host/backend has no route for "${name}"`)
}

/** Converts a route name to a pattern. ":id" matches one path segment, "*" the rest of the path, and "get|post" either word. */
function patternOf(name: string) {
  const pattern = name
    .replace(/[.+()]/g, '\\$&')
    .replace(/\S+\|\S+/g, '(?:$&)')
    .replace(/(?<!\?):(\w+)/g, '(?<$1>[^/]+)')
    .replace('*', '.*')
  return new RegExp(`^${pattern}$`)
}

const decodeParams = (params: Record<string, string> = {}) =>
  Object.fromEntries(Object.entries(params).map(([name, value]) => [name, decodeURIComponent(value)]))

const isTranslated = (value: unknown): value is Record<string, string> =>
  typeof value === 'object' && value !== null && 'es' in value && 'pt' in value

/** Returns undefined for an unknown image. */
const imageUrl = (picture: string) =>
  pictureFor(picture) ?? pictureByName(picture as Parameters<typeof pictureByName>[0])
