import { dictionary, record, string, unknown } from '../../records'

/** A native screen of the host app, or an endpoint of the backend. Its path is `module`/`action_name`. */
export class MobileApiActionData extends record('MobileApiActionData', {
  action_name: string,
  module: string,
  method: string,
  params: dictionary(unknown).optional(),
  action_text: string.optional(),
}) {}
