import { anything, enumeration, integer, list, map, oneOf, record, text } from '../records'
import { type HostCall, jsonOf, nothing, plainText, yesOrNo } from './call-host'
import { countryForCode } from './country'
import {
  type ClipboardRequest,
  type DeeplinkRequest,
  type ExternalUrl,
  type InternalUrl,
  LocationFailure,
  LocationResult,
  type ShareImageArgs,
  type ShareRequest,
  type VoucherDownloadArgs,
} from './device-arguments'
import { CustomMessageResult, type HostMessage, MessageFailure } from './host-message'
import { type HostRequest, RequestFailure, RequestResult } from './host-request'
import { HostUser } from './host-user'
import { refusal } from './request-errors'

const alertTypes = enumeration('AlertType', ['info', 'success', 'error'])
export class HostAlert extends record('HostAlert', { message: text, alertType: oneOf(alertTypes) }) {}

export class AnalyticsEvent extends record('AnalyticsEvent', { event: text, params: map(text).optional() }) {}

export class TranslationsRequest extends record('TranslationsRequest', {
  translationIds: list(text),
  tableNameKey: text,
  resourcesBundleNameKey: text,
}) {}
class TranslationsReply extends record('TranslationsReply', { translations: map(anything) }) {}

export class RealtimeRequest extends record('RealtimeRequest', {
  /** The event channel on which the host delivers. */
  channelName: text,
  path: text,
  jsonArgs: text.optional(),
  /** Milliseconds; the host applies it. */
  timeout: integer.optional(),
}) {}

const call = <Argument, Reply>(row: HostCall<Argument, Reply>) => row
/** For what the host knows without asking anybody: nobody waits at a loader for a host that stays silent. */
const promptly = { patience: 15_000, isPrompt: true } as const
const ignored = nothing
/** An address without what it was made for: its query, and in its path whatever holds a digit or was encoded, versions aside. */
const withoutValues = (address: string) =>
  address.replace(/[?#].*/s, '').replace(/(?<=\/)(?!v\d+\/)[^/]*[\d%][^/]*/g, '…')

/** Milliseconds in which the backend answers. */
export const requestPatience = 45_000

/** Everything that the module asks of its host. */
export const hostCalls = {
  customMessage: call({
    channel: 'router',
    method: 'customMessageMethod',
    key: 'customMessageArgs',
    reply: jsonOf(CustomMessageResult),
    fallback: error => new MessageFailure({ message: String(error) }),
    logged: ({ messageId }: HostMessage) => ({ args: messageId }),
  }),
  navigateBack: call({ channel: 'router', method: 'navigateBackMethod', reply: nothing, fallback: ignored }),
  reportChannelIsReady: call({ channel: 'router', method: 'reportChannelIsReadyMethod', reply: nothing }),

  event: call({
    channel: 'log',
    method: 'eventMethod',
    key: 'eventArgs',
    reply: nothing,
    fallback: ignored,
    logged: ({ event }: AnalyticsEvent) => ({ args: event }),
  }),

  /** `read` makes something of the backend's answer. Whatever goes wrong on the way there is one failure of this call. */
  request: <Reply>(read: (body: string) => Reply) =>
    call({
      channel: 'network',
      method: 'makeRequestMethod',
      key: 'requestArgs',
      patience: requestPatience,
      reply(reply) {
        const result = jsonOf(RequestResult)(reply)
        if (result instanceof RequestFailure) throw refusal(result.message)
        return read(result.result)
      },
      logged: ({ requestMethod, requestApi, path, body }: HostRequest) => ({
        args: `${requestMethod} ${requestApi} ${withoutValues(path)} {${Object.keys(body).join(', ')}}`,
      }),
    }),

  currentCountry: call({
    channel: 'settings',
    method: 'getCurrentCountryMethod',
    reply: code => countryForCode(String(code)),
    ...promptly,
  }),
  treatmentConfig: call({
    channel: 'settings',
    method: 'getTreatmentConfigMethod',
    key: 'treatment',
    reply: String,
    ...promptly,
    logged: (treatment: string) => ({ treatment }),
  }),

  user: call({ channel: 'user', method: 'getUserMethod', reply: jsonOf(HostUser), ...promptly }),

  translations: call({
    channel: 'i18n',
    method: 'getTranslationsMethod',
    key: 'translationArgs',
    reply: jsonOf(TranslationsReply),
    ...promptly,
    logged: (args: TranslationsRequest) => ({ args }),
  }),

  cacheDirectory: call({
    channel: 'device',
    method: 'getCacheDirectoryMethod',
    reply: plainText('Error getting platform directory path'),
    ...promptly,
    patience: 3000, // without it, the module only keeps nothing
  }),
  saveImageToGallery: call({
    channel: 'device',
    method: 'saveImageToGalleryMethod',
    key: 'saveImageToGalleryArgs',
    reply: nothing,
    logged: ({ image }: VoucherDownloadArgs) => ({ captureImg: sizeOf(image) }),
  }),
  shareImage: call({
    channel: 'device',
    method: 'shareImageMethod',
    key: 'shareImageArgs',
    reply: nothing,
    logged: ({ image, title }: ShareImageArgs) => ({ args: `${title}, ${sizeOf(image)}` }),
  }),
  share: call({
    channel: 'device',
    method: 'shareToMethod',
    key: 'shareArgs',
    reply: nothing,
    logged: ({ message }: ShareRequest) => ({ args: sizeOf(message) }),
  }),
  launchDeeplink: call({
    channel: 'device',
    method: 'launchDeeplinkMethod',
    key: 'launchDeeplinkArgs',
    reply: nothing,
    logged: ({ deeplink }: DeeplinkRequest) => ({ deeplink: withoutValues(deeplink) }),
  }),
  openUrl: call({
    channel: 'device',
    method: 'openUrlMethod',
    key: 'openUrlArgs',
    reply: yesOrNo,
    logged: ({ url }: InternalUrl | ExternalUrl) => ({ openUrl: withoutValues(url) }),
  }),
  copyToClipboard: call({
    channel: 'device',
    method: 'copyToClipboardMethod',
    key: 'copyToClipboardArgs',
    reply: nothing,
    logged: ({ message }: ClipboardRequest) => ({ args: sizeOf(message) }),
  }),
  location: call({
    channel: 'device',
    method: 'getLocationMethod',
    reply: jsonOf(LocationResult, 'Error getting platform location'),
    fallback: error => new LocationFailure({ message: String(error) }),
  }),
  locationStatus: call({
    channel: 'device',
    method: 'getLocationStatusMethod',
    reply: yesOrNo,
    fallback: () => false,
    ...promptly,
  }),
  openSettings: call({ channel: 'device', method: 'openSettingsMethod', reply: nothing, fallback: ignored }),

  showAlert: call({
    channel: 'notification',
    method: 'showAlertMethod',
    key: 'alertArgs',
    reply: nothing,
    fallback: ignored,
    logged: ({ message, alertType }: HostAlert) => ({ args: `${alertType}, ${sizeOf(message)}` }),
  }),
  showLoading: call({ channel: 'notification', method: 'showLoadingMethod', reply: nothing, fallback: ignored }),
  hideLoading: call({ channel: 'notification', method: 'hideLoadingMethod', reply: nothing, fallback: ignored }),

  realtime: call({
    channel: 'realtime',
    method: 'makeRealtimeMethod',
    key: 'realtimeArgs',
    reply: nothing,
    logged: ({ channelName }: RealtimeRequest) => ({ args: channelName }),
  }),
}

const sizeOf = (text: string) => `${text.length} characters`
