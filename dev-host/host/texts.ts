/** Returns the translations for the given IDs, and the IDs that have no translation. */
export async function translate(ids: readonly string[], locale: string) {
  loadedTexts ??= loadTexts()
  const texts = await loadedTexts
  const language = Math.max(0, languages.indexOf(locale.slice(0, 2)))
  // If the Mexican version of a text is missing, the text for other countries is used.
  const translated = ids.map(id => [id, (texts.get(id) ?? texts.get(id.replace('_mx', '')))?.[language]] as const)
  return {
    translations: Object.fromEntries(translated.filter(([, text]) => text !== undefined)),
    missing: translated.filter(([, text]) => text === undefined).map(([id]) => id),
  }
}

/** The order of the translations of each text in the JSON files. */
const languages = ['es', 'pt', 'en']

let loadedTexts: Promise<Map<string, readonly string[]>> | undefined

/** Loads the files on first use, so that they don't delay the start of the page. */
async function loadTexts() {
  const files = import.meta.glob<Record<string, string[]>>('../texts/*.json', { import: 'default' })
  const loaded = await Promise.all(Object.values(files).map(load => load()))
  return new Map(loaded.flatMap(file => Object.entries(file)))
}
