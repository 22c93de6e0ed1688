import { integer, nested, record, text } from '../../records'

export class ShareImageData extends record('ShareImageData', {
  /** Milliseconds before the picture is taken. */
  delay: integer.or(150),
  message: text.or(''),
}) {}

export class ShareImageAction extends record('ShareImageAction', { data: nested(ShareImageData) }) {}
