import { defaultSettings, type HostSettings } from './host/settings'

/**
 * Reads the settings from the URL, such as `?country=BR&lang=pt&route=pockets/your_pockets`. If the URL has no settings, returns those
 * from localStorage.
 */
export function initialSettings(): Partial<HostSettings> {
  const search = new URLSearchParams(location.search)
  const parameters = urlParameters.filter(([name]) => search.has(name))
  if (parameters.length === 0) return JSON.parse(localStorage.getItem(storageKey) ?? '{}')
  return Object.fromEntries(
    parameters.map(([name, setting]) => {
      const value = search.get(name)
      return [setting, typeof defaultSettings[setting] === 'number' ? Number(value) : value]
    }),
  )
}

/** Saves changed settings in localStorage and in the URL. */
export function saveSettings(settings: HostSettings) {
  if (settings === savedSettings) return
  savedSettings = settings
  const { route, interactive, eventInterval, ...persistedSettings } = settings
  localStorage.setItem(storageKey, JSON.stringify(persistedSettings))

  const url = new URL(location.href)
  for (const [name, setting] of urlParameters) {
    const value = settings[setting]
    if (value === defaultSettings[setting]) url.searchParams.delete(name)
    else url.searchParams.set(name, String(value))
  }
  history.replaceState(null, '', url.href.replaceAll('%2F', '/'))
}

let savedSettings: HostSettings | undefined
const storageKey = 'development-host'

/** The settings that the URL can contain, as pairs of a URL parameter and its setting. */
const urlParameters = [
  ['country', 'country'],
  ['person', 'person'],
  ['lang', 'language'],
  ['text', 'textSize'],
  ['system', 'system'],
  ['location', 'location'],
  ['delay', 'delay'],
  ['realtime', 'realtime'],
  ['route', 'route'],
] as const
