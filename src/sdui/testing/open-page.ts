import type { DevelopmentHost } from '../../../dev-host/host/development-host'
import { openModule } from '../../../dev-host/testing/open-module'

type Json = Readonly<Record<string, unknown>>

/** Opens a server-driven page with the given components. */
export const openPage = (content: readonly Json[], page: Json = {}, prepare?: (host: DevelopmentHost) => void) =>
  openModule({ country: 'MX', route: 'account-basics/version=1&country=MX&flow=test' }, host => {
    host.replyNext('banking-accounts/sdui/', answer(pageWith(content, page)))
    prepare?.(host)
  })

/** The reply of the host after the backend has responded with `body`. */
export const answer = (body: unknown) => JSON.stringify({ requestResultType: 'success', result: JSON.stringify(body) })

export const pageWith = (content: readonly Json[], page: Json = {}) => ({
  type: 'ContainerComponent',
  id: 'page',
  style: { name: 'whiteContainer' },
  attributes: { needs_vertical_container: true, background_color: 'primaryA' },
  content,
  ...page,
})

export const cell = (text: string, action?: Json, overrides: Json = {}) => ({
  type: 'CellComponent',
  id: text,
  attributes: { title_text: text },
  events: action && [{ action }],
  ...overrides,
})
