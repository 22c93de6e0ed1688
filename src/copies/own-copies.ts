import { TimeoutError, withCircuitBreaker } from '../host-bridge/call-host'
import { logError } from '../host-bridge/logger'
import { appSession } from '../host-bridge/session'
import type {
  CopyCountry,
  CopyDefinition,
  CountryCopies,
  LocalText,
  OwnCopies,
  RemoteCopy,
  RemoteText,
  RemoteTexts,
} from './define-copies'
import { currentCopyLanguage } from './language'

/** Returns the text from the backend, or else the one in the code. */
export const getCopy = <Member extends string>(copies: OwnCopies<Member>, member: NoInfer<Member>): string =>
  remoteTexts.get(copies)?.get(member) || localText(copies, member) || member

/** Loads the texts of a page from the cache or the backend. If this fails, the page shows the texts in the code. */
export async function loadOwnCopies(copies: readonly OwnCopies[], source?: RemoteTexts): Promise<void> {
  try {
    const members = copies.flatMap(group => Object.keys(group.members).map(member => ({ copies: group, member })))
    const remote = members.flatMap(entry => {
      const definition = definitionOf(entry.copies, entry.member)
      return isRemote(definition) ? [{ ...entry, remoteKey: definition.remoteKey }] : []
    })
    assertComplete(members.filter(({ copies, member }) => !isRemote(definitionOf(copies, member))))
    if (remote.length === 0) return
    if (!source) throw new Error('I18nRemoteConfig not found')

    const loading = loadRemote(source, remote)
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

async function loadRemote(source: RemoteTexts, entries: readonly RemoteEntry[]) {
  if (await loadFromCache(source, entries)) return
  storeTexts((await source.fetch(entries.map(({ remoteKey }) => remoteKey))) ?? [], entries)
  assertComplete(entries)
}

/** Returns false if the cache is missing, invalid or lacks one of the texts. */
async function loadFromCache(source: RemoteTexts, entries: readonly RemoteEntry[]) {
  try {
    const texts = await source.readCache()
    if (!texts) return false
    storeTexts(texts, entries)
    assertComplete(entries)
    return true
  } catch (error) {
    logFailure(error)
    return false
  }
}

function storeTexts(texts: readonly RemoteText[], entries: readonly RemoteEntry[]) {
  const entryByKey = new Map(entries.map(entry => [entry.remoteKey, entry]))
  for (const { key, value } of texts) {
    const entry = entryByKey.get(key)
    if (!entry) continue
    const stored = remoteTexts.get(entry.copies) ?? new Map()
    remoteTexts.set(entry.copies, stored.set(entry.member, value))
  }
}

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
