import { launchDeeplink, refetchOnReturn } from '../../host-bridge/device'
import { boolean, nested, record, string } from '../../records'
import { actionRecord } from '../engine/action'

export class DeeplinkParams extends record('DeeplinkParams', { validate_password: boolean.default(false) }) {}

export class DeeplinkData extends record('DeeplinkData', {
  deeplink: string,
  params: nested(DeeplinkParams).optional(),
}) {}

export class DeeplinkAction extends actionRecord('DeeplinkAction', {
  data: nested(DeeplinkData),
  close_flow: boolean.optional(),
}) {
  override run() {
    return refetchOnReturn(launchDeeplink(this.data.deeplink, this.data.params?.validate_password))
  }
}
