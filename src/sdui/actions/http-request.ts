import { anything, flag, map, nested, record, text } from '../../records'

export class HttpRequestData extends record('HttpRequestData', {
  path: text,
  method: text,
  params: map(anything).optional(),
  show_loader: flag.or(true),
}) {}

export class HttpRequestAction extends record('HttpRequestAction', {
  data: nested(HttpRequestData),
  close_flow: flag.optional(),
}) {}
