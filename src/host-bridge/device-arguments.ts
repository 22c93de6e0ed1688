import { boolean, type InferOutput, literal, record, string, union } from '../records'

export class VoucherDownloadArgs extends record('VoucherDownloadArgs', {
  /** Encoded as Base64. */
  image: string,
  alertInfoMessage: string,
}) {}
export class ShareImageArgs extends record('ShareImageArgs', { image: string, title: string }) {}
export class ShareRequest extends record('ShareRequest', { message: string }) {}
export class DeeplinkRequest extends record('DeeplinkRequest', {
  deeplink: string,
  validatePassword: boolean.default(false),
}) {}
export class ClipboardRequest extends record('ClipboardRequest', {
  message: string,
  label: string.default('ZELPY_COPY_MESSAGE'),
  alertInfoMessage: string,
}) {}

export class InternalUrl extends record('OpenUrlArgs.internalUrl', {
  url: string,
  hiddenTitle: boolean.from('hidden_title').default(false),
  isPdf: boolean.from('is_pdf').default(false),
  shouldCloseToUrl: string.from('should_close_to_url').default(''),
  openUrlType: literal('internalUrl').from('open_url_type'),
}) {}
export class ExternalUrl extends record('OpenUrlArgs.externalUrl', {
  url: string,
  openUrlType: literal('externalUrl').from('open_url_type'),
}) {}

/** `result` is a JSON string, such as `{"latitude":4.6,"longitude":-74.1}`. */
export class LocationSuccess extends record('LocationResult', {
  result: string,
  locationResultType: literal('success'),
}) {}
export class LocationFailure extends record('LocationResult', {
  message: string,
  locationResultType: literal('error'),
}) {}
export const LocationResult = union('LocationResult', 'locationResultType', {
  success: LocationSuccess,
  error: LocationFailure,
})
export type LocationResult = InferOutput<typeof LocationResult>
