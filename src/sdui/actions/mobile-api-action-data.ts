import { anything, map, record, text } from '../../records'

/** Names a flow of the host's own backend: `module`/`action_name`. */
export class MobileApiActionData extends record('MobileApiActionData', {
  action_name: text,
  module: text,
  method: text,
  params: map(anything).optional(),
  action_text: text.optional(),
}) {}
