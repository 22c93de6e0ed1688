import type { Journal } from './journal'
import type { HostSettings } from './settings'
import treatments from './treatments.json'

/** Feature flags and variants of experiments. The host returns them as strings, so objects in treatments.json are converted to JSON. */
export const defaultTreatments: Readonly<Record<string, string>> = Object.fromEntries(
  Object.entries(treatments).map(([name, value]) => [name, typeof value === 'string' ? value : JSON.stringify(value)]),
)

interface TreatmentHost {
  readonly settings: HostSettings
  readonly journal: Journal
}

export function treatmentOf({ settings, journal }: TreatmentHost, name: string) {
  const treatment = settings.treatments[name] ?? defaultTreatments[name]
  if (treatment === undefined) journal.warn(`No treatment "${name}" in dev-host/host/treatments.json`)
  return treatment ?? 'control'
}
