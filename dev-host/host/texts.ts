/** The texts that the super-app translates for the module, each as [Spanish, Portuguese, English]. */
export async function translate(ids: readonly string[], locale: string) {
  texts ??= loadTexts()
  const known = await texts
  const language = Math.max(0, languages.indexOf(locale.slice(0, 2)))
  // The Mexican edition speaks like the generic one where it has no text of its own.
  const found = ids.map(id => [id, (known.get(id) ?? known.get(id.replace('_mx', '')))?.[language]] as const)
  return {
    translations: Object.fromEntries(found.filter(([, text]) => text !== undefined)),
    missing: found.filter(([, text]) => text === undefined).map(([id]) => id),
  }
}

const languages = ['es', 'pt', 'en']

let texts: Promise<Map<string, readonly string[]>> | undefined

/** The files are fetched with the first question, not with the page. */
async function loadTexts() {
  const files = import.meta.glob<Record<string, string[]>>('../texts/*.json', { import: 'default' })
  const loaded = await Promise.all(Object.values(files).map(load => load()))
  return new Map(loaded.flatMap(file => Object.entries(file)))
}
