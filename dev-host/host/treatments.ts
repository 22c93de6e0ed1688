import treatments from './treatments.json'

/** The host's experiments and feature flags. It gives each as a text; the file may hold a record. */
export const defaultTreatments: Readonly<Record<string, string>> = Object.fromEntries(
  Object.entries(treatments).map(([name, value]) => [name, typeof value === 'string' ? value : JSON.stringify(value)]),
)
