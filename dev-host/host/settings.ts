import people from './people.json'

/** The settings of the simulated phone, and of the replies to the module. */
export interface HostSettings {
  /** The super-app's country code, such as "MX", "CO", "BR" or "USA". */
  readonly country: string
  /** The signed-in user. If undefined, this is the default user of the country. */
  readonly person: keyof typeof people | 'nobody' | undefined
  /** The phone's language, such as "es" or "pt-BR". */
  readonly language: string
  /** The text size in the phone's settings, where 1 is normal. */
  readonly textSize: number
  /** The color scheme of the phone. */
  readonly system: 'light' | 'dark'
  /** Whether the module may use the phone's location. */
  readonly location: 'ask' | 'allowed' | 'denied'
  /** Overrides the feature flags in treatments.json. */
  readonly treatments: Readonly<Record<string, string>>
  /** The route that opens when the module is ready. By default, the module's home page. */
  readonly route: string | undefined
  /** Milliseconds before each reply. */
  readonly delay: number
  /** Milliseconds between the events of a realtime stream. */
  readonly eventInterval: number
  /** Whether realtime channels send events, stay silent, end immediately, or fail. */
  readonly realtime: 'answers' | 'silent' | 'ends' | 'fails'
  /** Lets the user answer the dialogs of the host. If false, as in tests, their first choice is selected immediately. */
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
