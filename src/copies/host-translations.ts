import { callHost } from '../host-bridge/call-host'
import { hostCalls, TranslationsRequest } from '../host-bridge/host-calls'
import { logError } from '../host-bridge/logger'
import type { HostCopies, TranslationTables } from './define-copies'

/** The translated texts of a page by name, such as "HistoryModuleCopies.title". */
export type Translations = ReadonlyMap<string, string>

/** Requests a page's texts from the host. If a translation is missing, the page shows its id. */
export async function loadTranslations(
  tables: TranslationTables,
  copies: readonly HostCopies[],
): Promise<Translations> {
  const entries = copies.flatMap(({ name, ids }) =>
    Object.entries(ids).map(([member, id]) => ({ key: `${name}.${member}`, id })),
  )
  if (entries.length === 0) return new Map()

  const { translations } = await callHost(
    hostCalls.translations,
    new TranslationsRequest({ translationIds: entries.map(({ id }) => id), ...tables }),
  )
  const missing = entries.map(({ id }) => id).filter(id => (translations[id] ?? null) === null && !loggedIds.has(id))
  for (const id of missing) loggedIds.add(id)
  if (missing.length > 0) logError('Missing translations', undefined, { ids: missing })
  return new Map(entries.map(({ key, id }) => [key, String(translations[id] ?? id)]))
}

/** Missing translations are logged only once, even if the page is opened again. */
const loggedIds = new Set<string>()
