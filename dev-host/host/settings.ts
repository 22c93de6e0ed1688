import people from './people.json'

/** What differs from phone to phone, and how well the host answers. */
export interface HostSettings {
  /** As the super-app writes it: "MX", "CO", "BR", "USA". */
  readonly country: string
  /** Who is signed in; by default somebody of the country. With nobody, the user call fails. */
  readonly person: keyof typeof people | 'nobody' | undefined
  /** The language of the phone, such as "es" or "pt-BR". */
  readonly language: string
  /** A factor. */
  readonly textSize: number
  readonly system: 'light' | 'dark'
  readonly location: 'ask' | 'allowed' | 'denied'
  /** Experiments and feature flags that differ from treatments.json, as texts. */
  readonly treatments: Readonly<Record<string, string>>
  /** What is opened once the module is ready; by default the country's pay home. */
  readonly route: string | undefined
  /** Milliseconds before each answer. */
  readonly delay: number
  /** Milliseconds between the events of a realtime stream. */
  readonly pace: number
  readonly realtime: 'answers' | 'silent' | 'ends' | 'fails'
  /** Somebody looks at the phone and answers what the host asks; otherwise the first choice is taken. */
  readonly isAttended: boolean
}

export const defaultSettings: HostSettings = {
  country: 'MX',
  person: undefined,
  language: 'es',
  textSize: 1,
  system: 'light',
  location: 'allowed',
  treatments: {},
  route: undefined,
  delay: 0,
  pace: 0,
  realtime: 'answers',
  isAttended: false,
}

/** The person who is signed in, as the module reads it. */
export const personOf = ({ person, country }: HostSettings) =>
  person === 'nobody' ? undefined : people[person ?? countryPeople[country] ?? 'andres']

const countryPeople: Record<string, keyof typeof people> = { MX: 'sofia', BR: 'beatriz' }

export const startRoute = (country: string) => (country === 'MX' ? 'home_mx/main' : 'home/main')
