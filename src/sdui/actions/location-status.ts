import { capturePress } from '../../design-system/press/use-press'
import { locationStatus } from '../../host-bridge/device'
import { nested, record } from '../../records'
import { awaitWhilePageOpen } from '../../screen-kit/mutations/response-guard'
import { FollowUpAction } from '../engine/action'
import type { Handler, SduiPageController } from '../engine/sdui-page-controller'
import { getCoordinates } from './get-coordinates'

export class LocationStatusData extends record('LocationStatusData', {
  on_success_action: nested(FollowUpAction).optional(),
  on_error_action: nested(FollowUpAction).optional(),
}) {}

/** If location services are enabled, saves the user's location for later requests. */
export class LocationStatusAction extends record('LocationStatusAction', { data: nested(LocationStatusData) }) {
  pressHandler(sdui: SduiPageController, componentId?: string): Handler | undefined {
    return componentId === undefined || !this.data.on_success_action ? undefined : () => sdui.run(this)
  }

  /** No refetch is needed, because checking the location doesn't change any data. */
  get needsRefetch() {
    return false
  }

  async open(sdui: SduiPageController) {
    const runWhileDisabled = capturePress()
    const isEnabled = await awaitWhilePageOpen(sdui.page, locationStatus())
    const position = isEnabled ? await awaitWhilePageOpen(sdui.page, getCoordinates()) : undefined
    if (position) Object.assign(sdui.pageState.locationHeaders, { lat: position.latitude, long: position.longitude })
    runWhileDisabled(() => sdui.run((isEnabled ? this.data.on_success_action : this.data.on_error_action)?.action))
  }
}
