import { array, boolean, nested, record, string } from '../../records'
import type { ComponentEvent } from '../events/component-event'

/** The ids of the components to show and to hide. */
export class VisibilityRules extends record('VisibilityRules', {
  show: array(string).default([]),
  hide: array(string).default([]),
}) {}

export class VisibilityData extends record('VisibilityData', { params: nested(VisibilityRules) }) {}

export class VisibilityAction extends record('VisibilityAction', {
  data: nested(VisibilityData),
  close_flow: boolean.optional(),
}) {
  /** The change that the event came with has already shown and hidden its fields. */
  runInForm() {}
}

/**
 * What a choice shows and hides: what came with the option that is left goes, what is the new one's comes. What both have stays as it is,
 * and so does all when an option is chosen again.
 */
export function toggledBy(left: ComponentEvent | undefined, chosen: ComponentEvent | undefined): readonly string[] {
  const [gone, come] = left === chosen ? [[], []] : [rulesOf(left)?.hide ?? [], rulesOf(chosen)?.show ?? []]
  return [...gone.filter(id => !come.includes(id)), ...come.filter(id => !gone.includes(id))]
}

const rulesOf = (event: ComponentEvent | undefined) =>
  event?.action instanceof VisibilityAction ? event.action.data.params : undefined
