import { get, send } from '../host-bridge/backend-request'
import { TimeoutError, withCircuitBreaker } from '../host-bridge/call-host'
import { cacheDirectory } from '../host-bridge/device'
import { files } from '../host-bridge/files'
import { logError } from '../host-bridge/logger'
import { appSession } from '../host-bridge/session'
import {
  array,
  integer,
  nested,
  numericId,
  parseJson,
  record,
  string,
  stringifyJson,
  ValidationError,
} from '../records'
import type {
  CopyCountry,
  CopyDefinition,
  CopyLanguage,
  CountryCopies,
  LocalText,
  OwnCopies,
  RemoteCopiesConfig,
  RemoteCopy,
} from './define-copies'
import { currentCopyLanguage } from './language'

/** Returns the text from the backend, or else the one in the code. */
export const getCopy = (copies: OwnCopies, member: string): string =>
  remoteTexts.get(copies)?.get(member) || localText(copies, member) || member

/** Loads the texts of a page from the cache or the backend. If this fails, the page shows the texts in the code. */
export async function loadOwnCopies(copies: readonly OwnCopies[], config?: RemoteCopiesConfig): Promise<void> {
  try {
    const members = copies.flatMap(group => Object.keys(group.members).map(member => ({ copies: group, member })))
    const remote = members.flatMap(entry => {
      const definition = definitionOf(entry.copies, entry.member)
      return isRemote(definition) ? [{ ...entry, remoteKey: definition.remoteKey }] : []
    })
    assertComplete(members.filter(({ copies, member }) => !isRemote(definitionOf(copies, member))))
    if (remote.length === 0) return
    if (!config) throw new Error('I18nRemoteConfig not found')

    const loading = loadRemote(config, remote)
    const hasAllFallbacks = remote.every(({ copies, member }) => localText(copies, member))
    await (hasAllFallbacks ? withCircuitBreaker('remote texts', 3000, loading).catch(ignoreTimeout) : loading)
  } catch (error) {
    logFailure(error)
    throw error
  }
}

/** After a timeout, the page shows the texts in the code. */
function ignoreTimeout(error: unknown) {
  if (!(error instanceof TimeoutError)) throw error
}

interface Entry {
  readonly copies: OwnCopies
  readonly member: string
}
interface RemoteEntry extends Entry {
  readonly remoteKey: string
}

const remoteTexts = new Map<OwnCopies, Map<string, string>>()

class CopyEntry extends record('CopyEntry', { id: numericId, key: string, value: string }) {}
class CopiesResponse extends record('CopiesResponse', {
  status: string,
  total_count: integer,
  found_count: integer,
  not_found: array(string),
  copies: array(nested(CopyEntry)),
}) {}

/** The file that caches the backend's texts on the device, with one JSON string for each language. */
class CopiesCacheFile extends record('CopiesCacheFile', {
  version: string,
  es: string.optional(),
  en: string.optional(),
  pt: string.optional(),
}) {}

async function loadRemote(config: RemoteCopiesConfig, entries: readonly RemoteEntry[]) {
  if (!(await loadFromCache(config, entries))) await loadFromBackend(config, entries)
}

/** Returns false if the cache is missing, invalid or lacks one of the texts. */
async function loadFromCache(config: RemoteCopiesConfig, entries: readonly RemoteEntry[]) {
  try {
    const body = (await readCache(config))?.[currentCopyLanguage]
    if (!body) return false
    storeTexts(parseJson(CopiesResponse, body), entries)
    assertComplete(entries)
    return true
  } catch (error) {
    logFailure(error)
    return false
  }
}

async function loadFromBackend(config: RemoteCopiesConfig, entries: readonly RemoteEntry[]) {
  const keys = entries.map(({ remoteKey }) => remoteKey).join()
  const response = await send(get('rewardsMx', `rewards/api/v2/MX/copies?keys=${keys}`, CopiesResponse)).catch(error =>
    // If the request fails, the texts in the code are used. Only an invalid response is an error.
    error instanceof ValidationError ? Promise.reject(error) : undefined,
  )
  if (response) {
    storeTexts(response, entries)
    await writeCache(config, stringifyJson(response)).catch(() => undefined) // the page doesn't need the cache
  }
  assertComplete(entries)
}

function storeTexts(response: CopiesResponse, entries: readonly RemoteEntry[]) {
  const entryByKey = new Map(entries.map(entry => [entry.remoteKey, entry]))
  for (const { key, value } of response.copies) {
    const entry = entryByKey.get(key)
    if (!entry) continue
    const texts = remoteTexts.get(entry.copies) ?? new Map()
    remoteTexts.set(entry.copies, texts.set(entry.member, value))
  }
}

/** Returns the cache, and deletes it if it is invalid or has another version. */
async function readCache(config: RemoteCopiesConfig): Promise<CopiesCacheFile | undefined> {
  const path = await cachePath(config)
  const file = await files.read(path)
  if (!file) return undefined
  try {
    const cached = parseJson(CopiesCacheFile, String(file.content))
    if (cached.version === config.version) return cached
  } catch {
    // An invalid file is deleted below, like an outdated one.
  }
  await files.delete(path)
  return undefined
}

async function writeCache(config: RemoteCopiesConfig, body: string) {
  const cache = (await readCache(config)) ?? new CopiesCacheFile({ version: config.version })
  const changes: Partial<Record<CopyLanguage, string>> = { [currentCopyLanguage]: body }
  await files.write(await cachePath(config), stringifyJson(cache.with(changes)))
}

const cachePath = async ({ name }: RemoteCopiesConfig) =>
  `${await cacheDirectory()}/pay_quillmore/copies/rewards_mx/${name.toLowerCase().replaceAll(' ', '')}.json`

/** Throws an error if a text is neither in the backend's response nor in the code. */
function assertComplete(entries: readonly Entry[]) {
  const missing = entries.filter(
    ({ copies, member }) => !(remoteTexts.get(copies)?.get(member) || localText(copies, member)),
  )
  if (missing.length > 0)
    throw new Error(
      `Unresolved required copies: {${missing.map(entry => `${entry.copies.name}.${entry.member}: ${sourceOf(entry)}`).join(', ')}}`,
    )
}

/** Returns where a missing text should have come from, for the error message. */
function sourceOf({ copies, member }: Entry): string {
  const definition = definitionOf(copies, member)
  if (isRemote(definition)) return definition.remoteKey
  return typeof definition === 'string' ? 'LocalCopy' : 'LocalizedCopy'
}

function localText(copies: OwnCopies, member: string): string | undefined {
  const definition = definitionOf(copies, member)
  const local: LocalText | undefined = isRemote(definition) ? definition.fallback : definition
  return typeof local === 'object' ? local[currentCopyLanguage] : local
}

function definitionOf(copies: OwnCopies, member: string): CopyDefinition {
  const declared = copies.members[member]
  const definition =
    typeof declared === 'object' && 'byCountry' in declared ? countryDefinition(declared.byCountry) : declared
  if (!definition) throw new Error(`Missing country configuration for ${copies.name}.${member}`)
  return definition
}

function countryDefinition(byCountry: CountryCopies['byCountry']) {
  const code = appSession.country.code.toLowerCase()
  return (Object.hasOwn(byCountry, code) ? byCountry[code as CopyCountry] : undefined) ?? byCountry.global
}

const isRemote = (definition: CopyDefinition): definition is RemoteCopy =>
  typeof definition === 'object' && 'remoteKey' in definition

const logFailure = (error: unknown) =>
  logError(`I18nModule.loadTranslations [${currentCopyLanguage}-${appSession.country.code}] -> ${String(error)}`, error)
