import people from './people.json'

/** The settings of the simulated phone, and of the host's replies to the module. */
export interface HostSettings {
  /** The super-app's country code, such as "MX", "CO", "BR" or "USA". */
  readonly country: string
  /** The signed-in user. By default, each country has its own. */
  readonly person: keyof typeof people | 'nobody' | undefined
  /** The phone's language, such as "es" or "pt-BR". */
  readonly language: string
  /** The factor by which the WebView enlarges texts. */
  readonly textSize: number
  /** The color scheme of the phone. */
  readonly system: 'light' | 'dark'
  /** The permission to use the location. */
  readonly location: 'ask' | 'allowed' | 'denied'
  /** Overrides the feature flags in treatments.json. */
  readonly treatments: Readonly<Record<string, string>>
  /** The route that opens when the module is ready. By default, the pay home of the country. */
  readonly route: string | undefined
  /** Milliseconds before each reply. */
  readonly delay: number
  /** Milliseconds between the events of a realtime stream. */
  readonly eventInterval: number
  /** Whether realtime channels send events, send nothing, end immediately, or fail. */
  readonly realtime: 'answers' | 'silent' | 'ends' | 'fails'
  /** True if the dialogs of the host wait for the user. Otherwise, such as in tests, their first choice is selected immediately. */
  readonly interactive: boolean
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
  eventInterval: 0,
  realtime: 'answers',
  interactive: false,
}

/** Returns the data of the signed-in user, in the format that the host sends to the module. */
export const personOf = ({ person, country }: HostSettings) =>
  person === 'nobody' ? undefined : people[person ?? countryPeople[country] ?? 'andres']

const countryPeople: Record<string, keyof typeof people> = { MX: 'sofia', BR: 'beatriz' }

export const startRoute = (country: string) => (country === 'MX' ? 'home_mx/main' : 'home/main')
