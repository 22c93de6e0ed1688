import { flag, list, nested, record, text } from '../../records'

/** The ids of the components to show and to hide. */
export class VisibilityRules extends record('VisibilityRules', { show: list(text).or([]), hide: list(text).or([]) }) {}

export class VisibilityData extends record('VisibilityData', { params: nested(VisibilityRules) }) {}

export class VisibilityAction extends record('VisibilityAction', {
  data: nested(VisibilityData),
  close_flow: flag.optional(),
}) {
  /** The change that the event came with has already shown and hidden its fields. */
  runInForm() {}
}
