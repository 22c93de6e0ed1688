import { openSettings } from '../../host-bridge/device'
import { nested, record, string } from '../../records'

export class OpenSettingsData extends record('OpenSettingsData', { flow_id: string }) {}

export class OpenSettingsAction extends record('OpenSettingsAction', { data: nested(OpenSettingsData) }) {
  open() {
    return openSettings()
  }
}
