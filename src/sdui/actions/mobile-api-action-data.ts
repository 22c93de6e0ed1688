import { dictionary, record, string, unknown } from '../../records'

/** Identifies a screen or endpoint by its path `module`/`action_name`. */
export class MobileApiActionData extends record('MobileApiActionData', {
  action_name: string,
  module: string,
  method: string,
  params: dictionary(unknown).optional(),
  action_text: string.optional(),
}) {}
