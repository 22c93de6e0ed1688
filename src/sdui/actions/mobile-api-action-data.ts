import { dictionary, record, string, unknown } from '../../records'

/** Names a flow of the host's own backend: `module`/`action_name`. */
export class MobileApiActionData extends record('MobileApiActionData', {
  action_name: string,
  module: string,
  method: string,
  params: dictionary(unknown).optional(),
  action_text: string.optional(),
}) {}
