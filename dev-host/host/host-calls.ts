import type { SentRequest } from '../backend/backend'
import { coordinatesOf } from './coordinates'
import type { DevelopmentHost } from './development-host'
import { handleMessage } from './host-messages'
import type { Toast } from './phone-screen'
import { personOf } from './settings'
import type { Topic } from './streams'
import { translate } from './texts'
import { treatmentOf } from './treatments'

/** The methods of the host that the module can call, by channel. They return a string, a boolean or nothing. */
const hostCalls: Record<string, Record<string, HostCall>> = {
  router: {
    customMessageMethod: withJsonArgument('customMessageArgs', handleMessage),
    navigateBackMethod: host => host.hideModule(),
    reportChannelIsReadyMethod: host => host.handleModuleReady(),
  },
  log: {
    logMethod: () => {},
    eventMethod: () => {},
  },
  network: {
    makeRequestMethod: withJsonArgument('requestArgs', (host, request: SentRequest) =>
      host.backend.handleRequest(request),
    ),
  },
  settings: {
    getCurrentCountryMethod: host => host.settings.country,
    getTreatmentConfigMethod: (host, { treatment }) => treatmentOf(host, String(treatment)),
  },
  user: {
    getUserMethod: ({ settings }) => {
      const person = personOf(settings)
      if (!person) throw new Error('No user is signed in')
      return JSON.stringify(person)
    },
  },
  i18n: {
    getTranslationsMethod: withJsonArgument('translationArgs', translationsOf),
  },
  device: {
    getCacheDirectoryMethod: () => '/data/user/0/super-app/cache',
    saveImageToGalleryMethod: withJsonArgument(
      'saveImageToGalleryArgs',
      ({ screen }, { image, alertInfoMessage }: SavedImage) =>
        screen.showToast({ type: 'success', message: alertInfoMessage, note: 'Saved to the gallery', picture: image }),
    ),
    shareImageMethod: withJsonArgument('shareImageArgs', ({ screen }, { image, title }: SharedImage) => {
      void screen.show({ type: 'sheet', title, picture: image }, { Close: undefined })
    }),
    shareToMethod: withJsonArgument('shareArgs', ({ screen }, { message }: SharedText) => {
      void screen.show({ type: 'sheet', title: 'Share', text: message }, { Close: undefined })
    }),
    launchDeeplinkMethod: withJsonArgument('launchDeeplinkArgs', openDeeplink),
    openUrlMethod: withJsonArgument('openUrlArgs', openUrl),
    copyToClipboardMethod: withJsonArgument(
      'copyToClipboardArgs',
      ({ screen }, { message, alertInfoMessage }: CopiedText) =>
        screen.showToast({ type: 'success', message: alertInfoMessage, note: message }),
    ),
    getLocationMethod: async host => JSON.stringify(await requestLocation(host)),
    getLocationStatusMethod: host => host.settings.location !== 'denied',
    openSettingsMethod: host => {
      void host.screen
        .show({ type: 'page', title: 'App settings' }, {
          'Allow location': 'allowed',
          'Deny location': 'denied',
          Back: undefined,
        } as const)
        .then(location => location && host.changeSettings({ location }))
    },
  },
  notification: {
    showAlertMethod: withJsonArgument('alertArgs', ({ screen }, { alertType, message }: SentAlert) =>
      screen.showToast({ type: alertType, message }),
    ),
    showLoadingMethod: ({ screen }) => screen.setLoading(true),
    hideLoadingMethod: ({ screen }) => screen.setLoading(false),
  },
  realtime: {
    makeRealtimeMethod: withJsonArgument('realtimeArgs', ({ streams }, topic: Topic) => streams.subscribe(topic)),
  },
}

/** The names of all methods that the module can call. */
export const hostMethods = Object.values(hostCalls).flatMap(channel => Object.keys(channel))

export function handleCall(host: DevelopmentHost, channel: string, method: string, argument: unknown) {
  const call = hostCalls[channel]?.[method]
  if (!call) throw new Error(`The host has no ${method} on the channel "${channel}"`)
  return call(host, (argument ?? {}) as SentArgument) // missing properties are undefined
}

type HostCall = (host: DevelopmentHost, argument: SentArgument) => unknown
type SentArgument = Readonly<Record<string, unknown>>

/** Parses the JSON under `key` in the argument of a method, and passes it to the handler. */
function withJsonArgument<Argument>(
  key: string,
  handler: (host: DevelopmentHost, argument: Argument) => unknown,
): HostCall {
  return (host, argument) => {
    const json = argument[key]
    if (typeof json !== 'string') throw new Error(`The argument has no string "${key}"`)
    return handler(host, JSON.parse(json) as Argument) // trusted, because it comes from the module
  }
}

async function translationsOf(host: DevelopmentHost, { translationIds }: { translationIds: string[] }) {
  const { translations, missing } = await translate(translationIds, host.settings.language)
  for (const id of missing) host.journal.warn(`No translation for "${id}" in dev-host/texts`)
  return JSON.stringify({ translations })
}

async function openDeeplink({ screen }: DevelopmentHost, { deeplink, validatePassword }: Deeplink) {
  if (validatePassword && !(await screen.askForPassword())) return
  void screen.show(
    { type: 'page', title: 'The super-app', text: `The super-app opens ${deeplink} here.` },
    { Back: undefined },
  )
}

/** Opens a URL in a browser or in the super-app. Resolves to false if the user closes the page before reaching `should_close_to_url`. */
async function openUrl({ screen }: DevelopmentHost, { url, open_url_type, is_pdf, should_close_to_url }: OpenedUrl) {
  if (open_url_type === 'externalUrl') {
    void screen.show({ type: 'page', title: 'Browser', url }, { Back: undefined })
    return true
  }
  return screen.show(
    { type: 'page', title: is_pdf ? 'PDF' : 'Web page', url },
    should_close_to_url ? { [`Finish at ${should_close_to_url}`]: true, Close: false } : { Close: false },
  )
}

async function requestLocation(host: DevelopmentHost) {
  if (host.settings.location === 'ask') {
    const dialog = { type: 'dialog', title: 'Allow the super-app to use your location?' } as const
    host.changeSettings({ location: await host.screen.show(dialog, { Allow: 'allowed', Deny: 'denied' } as const) })
  }
  if (host.settings.location === 'denied') return { message: 'Location denied', locationResultType: 'error' }
  return { result: JSON.stringify(coordinatesOf(host.settings.country)), locationResultType: 'success' }
}

// The arguments of the methods above. HOST-PROTOCOL.md explains them.

interface SavedImage {
  readonly image: string
  readonly alertInfoMessage: string
}
interface SharedImage {
  readonly image: string
  readonly title: string
}
interface SharedText {
  readonly message: string
}
interface CopiedText {
  readonly message: string
  readonly alertInfoMessage: string
}
interface Deeplink {
  readonly deeplink: string
  readonly validatePassword: boolean
}
interface OpenedUrl {
  readonly url: string
  readonly open_url_type: 'internalUrl' | 'externalUrl'
  readonly is_pdf?: boolean
  readonly should_close_to_url?: string
}
export interface SentAlert {
  readonly message: string
  readonly alertType: Toast['type']
}
