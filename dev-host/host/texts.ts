/** Returns the translations for the given ids, and the ids that have none. */
export async function translate(ids: readonly string[], locale: string) {
  loadedTexts ??= loadTexts()
  const texts = await loadedTexts
  const language = Math.max(0, languages.indexOf(locale.slice(0, 2)))
  // A text that is missing for Mexico is the same as in other countries.
  const translated = ids.map(id => [id, (texts.get(id) ?? texts.get(id.replace('_mx', '')))?.[language]] as const)
  return {
    translations: Object.fromEntries(translated.filter(([, text]) => text !== undefined)),
    missing: translated.filter(([, text]) => text === undefined).map(([id]) => id),
  }
}

/** The order of the translations in the JSON files. */
const languages = ['es', 'pt', 'en']

let loadedTexts: Promise<Map<string, readonly string[]>> | undefined

/** Loads the files on first use, so that they don't delay the start of the page. */
async function loadTexts() {
  const files = import.meta.glob<Record<string, string[]>>('../texts/*.json', { import: 'default' })
  const loaded = await Promise.all(Object.values(files).map(load => load()))
  return new Map(loaded.flatMap(file => Object.entries(file)))
}
