import type { DevelopmentHost } from '../host/development-host'
import { personOf } from '../host/settings'
import { pictureByName, pictureFor } from '../pictures'
import { BackendError, type Feature } from './feature'
import { features } from './features'

/** Answers what the module asks of the backend. Each host has its own, so tests don't disturb each other. */
export class Backend {
  private readonly data: Record<string, Map<Feature, object>> = {}

  constructor(private readonly host: DevelopmentHost) {}

  /** What the user has in the country where the phone is. */
  dataOf<Data extends object>(feature: Feature<Data>): Data {
    const { country } = this.host.settings
    this.data[country] ??= new Map()
    const data = this.data[country].get(feature) ?? structuredClone(feature.dataIn(country))
    this.data[country].set(feature, data)
    return data as Data // only its own copy is kept under a feature
  }

  /** The reply to a request: the body of the answer, or why there is none. */
  async handleRequest({ requestMethod, requestApi, path, body, extraHeader }: SentRequest): Promise<string> {
    const [address = '', query] = path.split('?')
    try {
      const { feature, run, parts } = findRoute(routes, `${requestMethod} ${requestApi} ${address}`)
      const answer = await run({
        data: this.dataOf(feature),
        dataOf: other => this.dataOf(other),
        path: parts,
        query: new URLSearchParams(query),
        body,
        headers: extraHeader,
        country: this.host.settings.country,
        userName: personOf(this.host.settings)?.name,
      })
      return JSON.stringify({ result: this.serialize(answer), requestResultType: 'success' })
    } catch (error) {
      const message = error instanceof Error ? error.message : String(error)
      if (!(error instanceof BackendError)) this.host.journal.warn(message)
      return JSON.stringify({ message, requestResultType: 'error' })
    }
  }

  /** What happens on a realtime topic, each event as its text. */
  getEvents(path: string): string[] {
    try {
      const { feature, run, parts } = findRoute(topics, path)
      return run({ data: this.dataOf(feature), path: parts, country: this.host.settings.country }).map(event =>
        this.serialize(event),
      )
    } catch (error) {
      this.host.journal.warn(String(error))
      return []
    }
  }

  private serialize(answer: unknown): string {
    const language = this.host.settings.language.slice(0, 2)
    return (
      JSON.stringify(answer, (_, value) => {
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

/** The row that a name fits, and the named parts of the name. */
function findRoute<Row extends { pattern: RegExp }>(rows: readonly Row[], name: string) {
  for (const row of rows) {
    const match = row.pattern.exec(name)
    if (match) return { ...row, parts: decodeParams(match.groups) }
  }
  throw new Error(`dev-host/backend has no answer to "${name}"`)
}

/** ":id" stands for one segment, "*" for the rest, "zeltoPay|rewardsMx" for either. */
function patternOf(name: string) {
  const pattern = name
    .replace(/[.+()]/g, '\\$&')
    .replace(/\S+\|\S+/g, '(?:$&)')
    .replace(/(?<!\?):(\w+)/g, '(?<$1>[^/]+)')
    .replace('*', '.*')
  return new RegExp(`^${pattern}$`)
}

const decodeParams = (parts: Record<string, string> = {}) =>
  Object.fromEntries(Object.entries(parts).map(([name, part]) => [name, decodeURIComponent(part)]))

const isTranslated = (value: unknown): value is Record<string, string> =>
  typeof value === 'object' && value !== null && 'es' in value && 'pt' in value

/** An unknown name gives no address. */
const imageUrl = (picture: string) =>
  pictureFor(picture) ?? pictureByName(picture as Parameters<typeof pictureByName>[0])
