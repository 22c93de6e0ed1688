import { anything, flag, map, nested, record, text } from '../../records'

export class QuillmoreNavigationData extends record('QuillmoreNavigationData', {
  path: text,
  clean: flag,
  replace: flag.or(false),
  params: map(anything).optional(),
  method: text.or('GET'),
}) {}

export class QuillmoreNavigationAction extends record('QuillmoreNavigationAction', {
  data: nested(QuillmoreNavigationData).byIdentity(),
}) {}
