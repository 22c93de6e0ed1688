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
  GatedCopies,
  LocalText,
  RemoteCopiesConfig,
  RemoteCopy,
} from './define-copies'
import { currentCopyLanguage } from './language'

/** The text of a gated member: the remote service's once it is loaded, else the module's own, else the member's name. */
export const getCopy = (copies: GatedCopies, member: string): string =>
  remoteTexts.get(copies)?.get(member) || localText(copies, member) || member

/**
 * Makes sure that every text of a page is there: those of the remote service come from its last answer on the device, or
 * from the service; the module's own stand in where that takes long. Fails when a text stays empty; the page then shows its error
 * view.
 */
export async function loadGatedCopies(copies: readonly GatedCopies[], module?: RemoteCopiesConfig): Promise<void> {
  try {
    const members = copies.flatMap(each => Object.keys(each.members).map(member => ({ copies: each, member })))
    const remote = members.flatMap(place => {
      const definition = definitionOf(place.copies, place.member)
      return isRemote(definition) ? [{ ...place, remoteKey: definition.remoteKey }] : []
    })
    assertComplete(members.filter(({ copies, member }) => !isRemote(definitionOf(copies, member))))
    if (remote.length === 0) return
    if (!module) throw new Error('I18nRemoteConfig not found')

    const loading = loadRemote(module, remote)
    const isCompleteWithout = remote.every(({ copies, member }) => localText(copies, member))
    await (isCompleteWithout ? withCircuitBreaker('remote texts', 3000, loading).catch(ignoreTimeout) : loading)
  } catch (error) {
    logFailure(error)
    throw error
  }
}

/** The service's texts are for the pages that are opened once they have come. */
function ignoreTimeout(error: unknown) {
  if (!(error instanceof TimeoutError)) throw error
}

interface Place {
  readonly copies: GatedCopies
  readonly member: string
}
interface RemotePlace extends Place {
  readonly remoteKey: string
}

const remoteTexts = new Map<GatedCopies, Map<string, string>>()

class CopyEntry extends record('CopyEntry', { id: numericId, key: string, value: string }) {}
class CopiesResponse extends record('CopiesResponse', {
  status: string,
  total_count: integer,
  found_count: integer,
  not_found: array(string),
  copies: array(nested(CopyEntry)),
}) {}

/** What the device keeps of the service: its whole answer in each language. */
class CopiesCacheFile extends record('CopiesCacheFile', {
  version: string,
  es: string.optional(),
  en: string.optional(),
  pt: string.optional(),
}) {}

async function loadRemote(module: RemoteCopiesConfig, places: readonly RemotePlace[]) {
  if (!(await loadFromCache(module, places))) await loadFromBackend(module, places)
}

async function loadFromCache(module: RemoteCopiesConfig, places: readonly RemotePlace[]) {
  try {
    const body = (await readCache(module))?.[currentCopyLanguage]
    if (!body) return false
    take(parseJson(CopiesResponse, body), places)
    assertComplete(places)
    return true
  } catch (error) {
    logFailure(error)
    return false
  }
}

async function loadFromBackend(module: RemoteCopiesConfig, places: readonly RemotePlace[]) {
  const keys = places.map(({ remoteKey }) => remoteKey).join()
  const answer = await send(get('rewardsMx', `rewards/api/v2/MX/copies?keys=${keys}`, CopiesResponse)).catch(error =>
    // Only a service that refuses leaves the texts that the module brings along; an unreadable answer is a failure.
    error instanceof ValidationError ? Promise.reject(error) : undefined,
  )
  if (answer) {
    take(answer, places)
    await writeCache(module, stringifyJson(answer)).catch(() => undefined) // the texts are there all the same
  }
  assertComplete(places)
}

function take(answer: CopiesResponse, places: readonly RemotePlace[]) {
  const placeByKey = new Map(places.map(place => [place.remoteKey, place]))
  for (const { key, value } of answer.copies) {
    const place = placeByKey.get(key)
    if (!place) continue
    const texts = remoteTexts.get(place.copies) ?? new Map()
    remoteTexts.set(place.copies, texts.set(place.member, value))
  }
}

async function readCache(module: RemoteCopiesConfig): Promise<CopiesCacheFile | undefined> {
  const path = await cachePath(module)
  const file = await files.read(path)
  if (!file) return undefined
  try {
    const cached = parseJson(CopiesCacheFile, String(file.content))
    if (cached.version === module.version) return cached
  } catch {
    // An unreadable file is of no more use than an outdated one.
  }
  await files.delete(path)
  return undefined
}

async function writeCache(module: RemoteCopiesConfig, body: string) {
  const others = (await readCache(module)) ?? new CopiesCacheFile({ version: module.version })
  const language: Partial<Record<CopyLanguage, string>> = { [currentCopyLanguage]: body }
  await files.write(await cachePath(module), stringifyJson(others.with(language)))
}

const cachePath = async ({ name }: RemoteCopiesConfig) =>
  `${await cacheDirectory()}/pay_quillmore/copies/rewards_mx/${name.toLowerCase().replaceAll(' ', '')}.json`

/** A text may be missing only where the module brings none and the service gave none. */
function assertComplete(places: readonly Place[]) {
  const missing = places.filter(
    ({ copies, member }) => !(remoteTexts.get(copies)?.get(member) || localText(copies, member)),
  )
  if (missing.length > 0)
    throw new Error(
      `Unresolved required copies: {${missing.map(place => `${place.copies.name}.${place.member}: ${sourceOf(place)}`).join(', ')}}`,
    )
}

/** Where a text should have come from, for the log. */
function sourceOf({ copies, member }: Place): string {
  const definition = definitionOf(copies, member)
  if (isRemote(definition)) return definition.remoteKey
  return typeof definition === 'string' ? 'LocalCopy' : 'LocalizedCopy'
}

function localText(copies: GatedCopies, member: string): string | undefined {
  const definition = definitionOf(copies, member)
  const local: LocalText | undefined = isRemote(definition) ? definition.fallback : definition
  return typeof local === 'object' ? local[currentCopyLanguage] : local
}

function definitionOf(copies: GatedCopies, member: string): CopyDefinition {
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
