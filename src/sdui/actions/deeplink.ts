import { launchDeeplink } from '../../host-bridge/device'
import { flag, nested, record, text } from '../../records'

export class DeeplinkParams extends record('DeeplinkParams', { validate_password: flag.or(false) }) {}

export class DeeplinkData extends record('DeeplinkData', {
  deeplink: text,
  params: nested(DeeplinkParams).optional(),
}) {}

export class DeeplinkAction extends record('DeeplinkAction', {
  data: nested(DeeplinkData),
  close_flow: flag.optional(),
}) {
  open() {
    return launchDeeplink(this.data.deeplink, this.data.params?.validate_password)
  }
}
