import { flag, type ReadBy, record, tag, text, union } from '../records'

export class VoucherDownloadArgs extends record('VoucherDownloadArgs', {
  /** In Base64. */
  image: text,
  alertInfoMessage: text,
}) {}
export class ShareImageArgs extends record('ShareImageArgs', { image: text, title: text }) {}
export class ShareRequest extends record('ShareRequest', { message: text }) {}
export class DeeplinkRequest extends record('DeeplinkRequest', { deeplink: text, validatePassword: flag.or(false) }) {}
export class ClipboardRequest extends record('ClipboardRequest', {
  message: text,
  label: text.or('ZELPY_COPY_MESSAGE'),
  alertInfoMessage: text,
}) {}

export class InternalUrl extends record('OpenUrlArgs.internalUrl', {
  url: text,
  hiddenTitle: flag.from('hidden_title').or(false),
  isPdf: flag.from('is_pdf').or(false),
  shouldCloseToUrl: text.from('should_close_to_url').or(''),
  openUrlType: tag('internalUrl').from('open_url_type'),
}) {}
export class ExternalUrl extends record('OpenUrlArgs.externalUrl', {
  url: text,
  openUrlType: tag('externalUrl').from('open_url_type'),
}) {}

/** `result` is JSON: `{latitude, longitude}`. */
export class LocationSuccess extends record('LocationResult', { result: text, locationResultType: tag('success') }) {}
export class LocationFailure extends record('LocationResult', { message: text, locationResultType: tag('error') }) {}
export const LocationResult = union('LocationResult', 'locationResultType', {
  success: LocationSuccess,
  error: LocationFailure,
})
export type LocationResult = ReadBy<typeof LocationResult>
