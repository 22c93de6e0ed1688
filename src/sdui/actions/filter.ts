import { nested, record, string } from '../../records'
import { actionRecord } from '../engine/action'
import type { ActionContext } from '../engine/action-context'

export class FilterData extends record('FilterData', { type: string, filter: string }) {}

/** Shows only the list rows whose title contains a text. */
export class FilterAction extends actionRecord('FilterAction', { data: nested(FilterData) }) {
  override get isTracked() {
    return false
  }

  override run({ sdui }: ActionContext) {
    sdui.view.setState({ filter: [this.data.filter] })
  }
}
