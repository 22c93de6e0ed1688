import type { DevelopmentHost } from '../host/development-host'
import { personOf } from '../host/settings'
import { pictureFor, pictureUrl } from '../pictures'
import { BackendError, type Feature } from './feature'
import { features } from './features'

/** Simulates the backend. Each development host has its own data, so that tests don't affect each other. */
export class Backend {
  private readonly data: Record<string, Map<Feature, object>> = {}
  /** The successful requests with an idempotency key, and their responses. */
  private readonly executed = new Map<unknown, { readonly request: string; readonly response: string }>()

  constructor(private readonly host: DevelopmentHost) {}

  /** Returns the data of a feature for the current country. It is created on first use. */
  dataOf<Data extends object>(feature: Feature<Data>): Data {
    const { country } = this.host.settings
    this.data[country] ??= new Map()
    const data = this.data[country].get(feature) ?? structuredClone(feature.initialData(country))
    this.data[country].set(feature, data)
    return data as Data // the map stores each feature's own data type
  }

  /** Handles a request. Returns JSON that contains either the response body or an error message. */
  handleRequest(request: SentRequest): string {
    try {
      return JSON.stringify({ result: this.executeOnce(request), requestResultType: 'success' })
    } catch (error) {
      const message = error instanceof Error ? error.message : String(error)
      if (!(error instanceof BackendError)) this.host.journal.warn(message)
      return JSON.stringify({ message, requestResultType: 'error' })
    }
  }

  /**
   * Executes a request and returns its response. If the request repeats an earlier one with the same idempotency key, returns the stored
   * response instead. Rejected requests aren't stored, so the user can try again after removing the cause.
   */
  private executeOnce(request: SentRequest): string {
    const key = idempotencyKeyOf(request)
    if (!key) return this.execute(request)
    const content = JSON.stringify(request)
    const earlier = this.executed.get(key)
    if (earlier?.request === content) return earlier.response
    if (earlier) throw new Error(`Two different requests have the same idempotency key: ${key}`)
    const response = this.execute(request)
    this.executed.set(key, { request: content, response })
    return response
  }

  private execute({ requestMethod, requestApi, path, body, extraHeader }: SentRequest): string {
    const [address = '', query] = path.split('?')
    const { feature, run, params } = findRoute(routes, `${requestMethod} ${requestApi} ${address}`)
    const response = run({
      data: this.dataOf(feature),
      dataOf: other => this.dataOf(other),
      params: params,
      query: new URLSearchParams(query),
      body,
      headers: extraHeader,
      country: this.host.settings.country,
      userName: personOf(this.host.settings)?.name,
    })
    return this.serialize(response)
  }

  /** Returns all events of a realtime topic, each as JSON. */
  getEvents(path: string): string[] {
    try {
      const { feature, run, params } = findRoute(topics, path)
      return run({ data: this.dataOf(feature), params: params, country: this.host.settings.country }).map(event =>
        this.serialize(event),
      )
    } catch (error) {
      this.host.journal.warn(String(error))
      return []
    }
  }

  private serialize(response: unknown): string {
    const { country, language } = this.host.settings
    return (
      JSON.stringify(response, (_, value) => {
        if (isTranslated(value)) return translationFor(value, country, language.slice(0, 2))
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

/** Returns the key by which the backend recognizes a repeated request, or undefined if the request has none. */
function idempotencyKeyOf({ requestMethod, path, body }: SentRequest): unknown {
  // The `traceability_id` of a PUT request identifies the changed object instead.
  if (!['post', 'patch'].includes(requestMethod)) return undefined
  return body.traceability_id ?? /[?&]traceabilityId=([^&]+)/.exec(path)?.[1]
}

const routes = features.flatMap(feature =>
  Object.entries(feature.routes).map(([name, run]) => ({ feature, run, pattern: patternOf(name) })),
)
const topics = features.flatMap(feature =>
  Object.entries(feature.topics).map(([name, run]) => ({ feature, run, pattern: patternOf(name) })),
)

/** Returns the first route that matches a request such as "get zeltoPay pockets/7", and its path parameters. */
function findRoute<Route extends { pattern: RegExp }>(routes: readonly Route[], name: string) {
  for (const route of routes) {
    const match = route.pattern.exec(name)
    if (match) return { ...route, params: decodeParams(match.groups) }
  }
  throw new Error(`dev-host/backend has no route for "${name}"`)
}

/** Converts the name of a route to a regular expression. ":id" matches one path segment, "*" any text, and "get|post" either word. */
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

/** Returns the text in the user's language. Names have no English translation, so they stay in the language of the country. */
function translationFor(text: Record<string, string>, country: string, language: string) {
  const locales = [`${language}-${country}`, language, country === 'BR' ? 'pt' : `es-${country}`]
  return text[locales.find(locale => locale in text) ?? 'es']
}

/** Returns the URL of an illustration or another image, or undefined for an unknown name. */
const imageUrl = (picture: string) => pictureFor(picture) ?? pictureUrl(picture as Parameters<typeof pictureUrl>[0])
