import { defaultSettings, type HostSettings } from './host/settings'

/**
 * The address can set what the panel sets, so that a state can be linked: ?country=BR&lang=pt&route=pockets/your_pockets
 * An address without settings brings back those of last time.
 */
export function initialSettings(): Partial<HostSettings> {
  const address = new URLSearchParams(location.search)
  const given = urlParameters.filter(([name]) => address.has(name))
  if (given.length === 0) return JSON.parse(localStorage.getItem(storageKey) ?? '{}')
  return Object.fromEntries(
    given.map(([name, setting]) => {
      const value = address.get(name)
      return [setting, typeof defaultSettings[setting] === 'number' ? Number(value) : value]
    }),
  )
}

/** Cheap to call: only new settings are written. */
export function saveSettings(settings: HostSettings) {
  if (settings === savedSettings) return
  savedSettings = settings
  const { route, isAttended, pace, ...kept } = settings
  localStorage.setItem(storageKey, JSON.stringify(kept))

  const address = new URL(location.href)
  for (const [name, setting] of urlParameters) {
    const value = settings[setting]
    if (value === defaultSettings[setting]) address.searchParams.delete(name)
    else address.searchParams.set(name, String(value))
  }
  history.replaceState(null, '', address.href.replaceAll('%2F', '/'))
}

let savedSettings: HostSettings | undefined
const storageKey = 'development-host'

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
