import { launchDeeplink } from '../../host-bridge/device'
import { boolean, nested, record, string } from '../../records'

export class DeeplinkParams extends record('DeeplinkParams', { validate_password: boolean.default(false) }) {}

export class DeeplinkData extends record('DeeplinkData', {
  deeplink: string,
  params: nested(DeeplinkParams).optional(),
}) {}

export class DeeplinkAction extends record('DeeplinkAction', {
  data: nested(DeeplinkData),
  close_flow: boolean.optional(),
}) {
  open() {
    return launchDeeplink(this.data.deeplink, this.data.params?.validate_password)
  }
}
