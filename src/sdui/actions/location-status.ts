import { blockWhileOpening, locationStatus } from '../../host-bridge/device'
import { nested, record } from '../../records'
import { awaitWhilePageOpen } from '../../screen-kit/mutations/response-guard'
import { actionRecord, FollowUpAction } from '../engine/action'
import type { ActionContext } from '../engine/action-context'
import { getCoordinates } from './get-coordinates'

export class LocationStatusData extends record('LocationStatusData', {
  on_success_action: nested(FollowUpAction).optional(),
  on_error_action: nested(FollowUpAction).optional(),
}) {}

/** If location services are enabled, saves the user's location for later requests. */
export class LocationStatusAction extends actionRecord('LocationStatusAction', { data: nested(LocationStatusData) }) {
  override isPressable(componentId: string | undefined) {
    return componentId !== undefined && this.data.on_success_action !== undefined
  }

  override get isTracked() {
    return false
  }

  override run(context: ActionContext) {
    return blockWhileOpening(this.checkLocation(context))
  }

  private async checkLocation({ sdui: { page, pageState }, runWithoutForm, runWhileDisabled }: ActionContext) {
    const isEnabled = await awaitWhilePageOpen(page, locationStatus())
    const position = isEnabled ? await awaitWhilePageOpen(page, getCoordinates()) : undefined
    if (position) Object.assign(pageState.locationHeaders, { lat: position.latitude, long: position.longitude })
    const next = isEnabled ? this.data.on_success_action : this.data.on_error_action
    runWhileDisabled(() => runWithoutForm(next?.action))
  }
}
