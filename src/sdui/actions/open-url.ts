import { openInternalUrl, refetchOnReturn } from '../../host-bridge/device'
import { nested, record, string } from '../../records'
import { awaitWhilePageOpen } from '../../screen-kit/mutations/response-guard'
import { actionRecord, FollowUpAction } from '../engine/action'
import type { ActionContext } from '../engine/action-context'

export class OpenUrlData extends record('OpenUrlData', {
  url_to_open: string,
  /** The in-app browser closes at this URL. One of the two actions below then runs. Without a URL, neither runs. */
  should_close_to_url: string.optional(),
  on_success_action: nested(FollowUpAction).optional(),
  on_error_action: nested(FollowUpAction).optional(),
}) {}

export class OpenUrlAction extends actionRecord('OpenUrlAction', { data: nested(OpenUrlData) }) {
  override run(context: ActionContext) {
    return refetchOnReturn(this.open(context))
  }

  private async open({ sdui, runWithoutForm, runWhileDisabled }: ActionContext) {
    const { url_to_open, should_close_to_url: shouldCloseToUrl, on_success_action, on_error_action } = this.data
    const hasReachedUrl = await awaitWhilePageOpen(sdui.page, openInternalUrl(url_to_open, { shouldCloseToUrl }))
    if (shouldCloseToUrl)
      runWhileDisabled(() => runWithoutForm((hasReachedUrl ? on_success_action : on_error_action)?.action))
  }
}
