import { locationStatus } from '../../host-bridge/device'
import { nested, record } from '../../records'
import type { Handler, SduiPageController } from '../page/sdui-page-controller'
import { FollowUpAction } from './action'
import { coordinates } from './coordinates'

export class LocationStatusData extends record('LocationStatusData', {
  on_success_action: nested(FollowUpAction).optional(),
  on_error_action: nested(FollowUpAction).optional(),
}) {}

export class LocationStatusAction extends record('LocationStatusAction', { data: nested(LocationStatusData) }) {
  pressed(page: SduiPageController, componentId?: string): Handler | undefined {
    return componentId === undefined || !this.data.on_success_action ? undefined : () => page.run(this)
  }

  async open(page: SduiPageController) {
    const goOn = page.laterInPress()
    const isOn = await page.prepare(locationStatus())
    const place = isOn ? await page.prepare(coordinates()) : undefined
    if (place) page.lastLocation = { lat: place.latitude, long: place.longitude }
    goOn(() => page.run((isOn ? this.data.on_success_action : this.data.on_error_action)?.action))
  }
}
