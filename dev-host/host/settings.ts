import people from './people.json'

/** The settings of the simulated phone, and how the host replies to the module. */
export interface HostSettings {
  /** The super-app's country code, such as "MX", "CO", "BR" or "USA". */
  readonly country: string
  /** The user who is signed in. By default, a user from the country. */
  readonly person: keyof typeof people | 'nobody' | undefined
  /** The phone's language, such as "es" or "pt-BR". */
  readonly language: string
  /** The text size of the WebView, where 1 is the default. */
  readonly textSize: number
  readonly system: 'light' | 'dark'
  readonly location: 'ask' | 'allowed' | 'denied'
  /** Overrides the feature flags in treatments.json. */
  readonly treatments: Readonly<Record<string, string>>
  /** The route that opens when the module is ready. By default, the pay home of the country. */
  readonly route: string | undefined
  /** Milliseconds before each reply. */
  readonly delay: number
  /** Milliseconds between the events of a realtime stream. */
  readonly pace: number
  readonly realtime: 'answers' | 'silent' | 'ends' | 'fails'
  /** True if the dialogs of the host wait for the user's choice. Otherwise the first choice is selected automatically. */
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

/** Returns the data of the signed-in user, in the format that the module expects. */
export const personOf = ({ person, country }: HostSettings) =>
  person === 'nobody' ? undefined : people[person ?? countryPeople[country] ?? 'andres']

const countryPeople: Record<string, keyof typeof people> = { MX: 'sofia', BR: 'beatriz' }

export const startRoute = (country: string) => (country === 'MX' ? 'home_mx/main' : 'home/main')
