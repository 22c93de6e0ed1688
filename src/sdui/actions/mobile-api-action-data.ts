import { dictionary, record, string, unknown } from '../../records'

/** Describes a native screen or a backend endpoint. Its path is `module`/`action_name`. */
export class MobileApiActionData extends record('MobileApiActionData', {
  action_name: string,
  module: string,
  method: string,
  params: dictionary(unknown).optional(),
  action_text: string.optional(),
}) {}
