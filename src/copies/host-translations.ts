import { callHost } from '../host-bridge/call-host'
import { hostCalls, TranslationsRequest } from '../host-bridge/host-calls'
import { logError } from '../host-bridge/logger'
import type { HostCopies, TranslationTables } from './define-copies'

/** The loaded texts of a page, each under "PocketWallCopies.title". */
export type Translations = ReadonlyMap<string, string>

/** Asks the host for a page's texts. What it doesn't know keeps its translation id, and is logged. */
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
  const missing = entries.map(({ id }) => id).filter(id => (translations[id] ?? null) === null && !reported.has(id))
  for (const id of missing) reported.add(id)
  if (missing.length > 0) logError('Missing translations', undefined, { ids: missing })
  return new Map(entries.map(({ key, id }) => [key, String(translations[id] ?? id)]))
}

/** Each is logged once, however often its page is opened. */
const reported = new Set<string>()
