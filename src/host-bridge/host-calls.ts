import { array, dictionary, enumeration, integer, picklist, record, string, unknown } from '../records'
import { type HostCall, ignoreReply, parseBoolean, parseJsonReply, parseText } from './call-host'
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
import { parseRequestError } from './request-errors'

const alertTypes = enumeration('AlertType', ['info', 'success', 'error'])
export class HostAlert extends record('HostAlert', { message: string, alertType: picklist(alertTypes) }) {}

export class AnalyticsEvent extends record('AnalyticsEvent', {
  event: string,
  params: dictionary(string).optional(),
}) {}

export class TranslationsRequest extends record('TranslationsRequest', {
  translationIds: array(string),
  tableNameKey: string,
  resourcesBundleNameKey: string,
}) {}
class TranslationsReply extends record('TranslationsReply', { translations: dictionary(unknown) }) {}

export class RealtimeRequest extends record('RealtimeRequest', {
  /** The name of the host's event channel for this topic. */
  channelName: string,
  path: string,
  jsonArgs: string.optional(),
  /** In milliseconds. The subscription ends if no event arrives within this time. */
  timeout: integer.optional(),
}) {}

const defineCall = <Argument, Reply>(call: HostCall<Argument, Reply>) => call
/** Options for calls that need no network. After a timeout, the host is probably unresponsive, so later calls fail fast. */
const localCallOptions = { timeout: 15_000, circuitBreaker: true } as const
const ignoreError = () => undefined
/** Removes confidential parts of a URL: its query, and path segments that contain digits or encoded characters, except API versions. */
const redactUrl = (url: string) => url.replace(/[?#].*/s, '').replace(/(?<=\/)(?!v\d+\/)[^/]*[\d%][^/]*/g, '…')

export const requestTimeout = 45_000

export const hostCalls = {
  customMessage: defineCall({
    channel: 'router',
    method: 'customMessageMethod',
    argumentKey: 'customMessageArgs',
    parseReply: parseJsonReply(CustomMessageResult),
    fallback: error => new MessageFailure({ message: String(error) }),
    logArguments: ({ messageId }: HostMessage) => ({ args: messageId }),
  }),
  navigateBack: defineCall({
    channel: 'router',
    method: 'navigateBackMethod',
    parseReply: ignoreReply,
    fallback: ignoreError,
  }),
  reportChannelIsReady: defineCall({
    channel: 'router',
    method: 'reportChannelIsReadyMethod',
    parseReply: ignoreReply,
  }),

  event: defineCall({
    channel: 'log',
    method: 'eventMethod',
    argumentKey: 'eventArgs',
    parseReply: ignoreReply,
    fallback: ignoreError,
    logArguments: ({ event }: AnalyticsEvent) => ({ args: event }),
  }),

  /** The response body is parsed as part of the call, so that a parse error is logged together with the request. */
  request: <Reply>(parse: (body: string) => Reply) =>
    defineCall({
      channel: 'network',
      method: 'makeRequestMethod',
      argumentKey: 'requestArgs',
      timeout: requestTimeout,
      parseReply(reply) {
        const result = parseJsonReply(RequestResult)(reply)
        if (result instanceof RequestFailure) throw parseRequestError(result.message)
        return parse(result.result)
      },
      logArguments: ({ requestMethod, requestApi, path, body }: HostRequest) => ({
        args: `${requestMethod} ${requestApi} ${redactUrl(path)} {${Object.keys(body).join(', ')}}`,
      }),
    }),

  currentCountry: defineCall({
    channel: 'settings',
    method: 'getCurrentCountryMethod',
    parseReply: code => countryForCode(String(code)),
    ...localCallOptions,
  }),
  treatmentConfig: defineCall({
    channel: 'settings',
    method: 'getTreatmentConfigMethod',
    argumentKey: 'treatment',
    parseReply: String,
    ...localCallOptions,
    logArguments: (treatment: string) => ({ treatment }),
  }),

  user: defineCall({
    channel: 'user',
    method: 'getUserMethod',
    parseReply: parseJsonReply(HostUser),
    ...localCallOptions,
  }),

  translations: defineCall({
    channel: 'i18n',
    method: 'getTranslationsMethod',
    argumentKey: 'translationArgs',
    parseReply: parseJsonReply(TranslationsReply),
    ...localCallOptions,
    logArguments: (args: TranslationsRequest) => ({ args }),
  }),

  cacheDirectory: defineCall({
    channel: 'device',
    method: 'getCacheDirectoryMethod',
    parseReply: parseText('Error getting platform directory path'),
    ...localCallOptions,
    timeout: 3000, // shorter, because the module also works without its cache
  }),
  saveImageToGallery: defineCall({
    channel: 'device',
    method: 'saveImageToGalleryMethod',
    argumentKey: 'saveImageToGalleryArgs',
    parseReply: ignoreReply,
    logArguments: ({ image }: VoucherDownloadArgs) => ({ captureImg: lengthText(image) }),
  }),
  shareImage: defineCall({
    channel: 'device',
    method: 'shareImageMethod',
    argumentKey: 'shareImageArgs',
    parseReply: ignoreReply,
    logArguments: ({ image, title }: ShareImageArgs) => ({ args: `${title}, ${lengthText(image)}` }),
  }),
  share: defineCall({
    channel: 'device',
    method: 'shareToMethod',
    argumentKey: 'shareArgs',
    parseReply: ignoreReply,
    logArguments: ({ message }: ShareRequest) => ({ args: lengthText(message) }),
  }),
  launchDeeplink: defineCall({
    channel: 'device',
    method: 'launchDeeplinkMethod',
    argumentKey: 'launchDeeplinkArgs',
    parseReply: ignoreReply,
    logArguments: ({ deeplink }: DeeplinkRequest) => ({ deeplink: redactUrl(deeplink) }),
  }),
  openUrl: defineCall({
    channel: 'device',
    method: 'openUrlMethod',
    argumentKey: 'openUrlArgs',
    parseReply: parseBoolean,
    logArguments: ({ url }: InternalUrl | ExternalUrl) => ({ openUrl: redactUrl(url) }),
  }),
  copyToClipboard: defineCall({
    channel: 'device',
    method: 'copyToClipboardMethod',
    argumentKey: 'copyToClipboardArgs',
    parseReply: ignoreReply,
    logArguments: ({ message }: ClipboardRequest) => ({ args: lengthText(message) }),
  }),
  location: defineCall({
    channel: 'device',
    method: 'getLocationMethod',
    parseReply: parseJsonReply(LocationResult, 'Error getting platform location'),
    fallback: error => new LocationFailure({ message: String(error) }),
  }),
  locationStatus: defineCall({
    channel: 'device',
    method: 'getLocationStatusMethod',
    parseReply: parseBoolean,
    fallback: () => false,
    ...localCallOptions,
  }),
  openSettings: defineCall({
    channel: 'device',
    method: 'openSettingsMethod',
    parseReply: ignoreReply,
    fallback: ignoreError,
  }),

  showAlert: defineCall({
    channel: 'notification',
    method: 'showAlertMethod',
    argumentKey: 'alertArgs',
    parseReply: ignoreReply,
    fallback: ignoreError,
    logArguments: ({ message, alertType }: HostAlert) => ({ args: `${alertType}, ${lengthText(message)}` }),
  }),
  showLoading: defineCall({
    channel: 'notification',
    method: 'showLoadingMethod',
    parseReply: ignoreReply,
    fallback: ignoreError,
  }),
  hideLoading: defineCall({
    channel: 'notification',
    method: 'hideLoadingMethod',
    parseReply: ignoreReply,
    fallback: ignoreError,
  }),

  realtime: defineCall({
    channel: 'realtime',
    method: 'makeRealtimeMethod',
    argumentKey: 'realtimeArgs',
    parseReply: ignoreReply,
    logArguments: ({ channelName }: RealtimeRequest) => ({ args: channelName }),
  }),
}

const lengthText = (text: string) => `${text.length} characters`
