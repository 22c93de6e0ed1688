import { openSettings } from '../../host-bridge/device'
import { nested, record, text } from '../../records'

export class OpenSettingsData extends record('OpenSettingsData', { flow_id: text }) {}

export class OpenSettingsAction extends record('OpenSettingsAction', { data: nested(OpenSettingsData) }) {
  open() {
    return openSettings()
  }
}
