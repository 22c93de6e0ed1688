import { openSettings, refetchOnReturn } from '../../host-bridge/device'
import { nested, record, string } from '../../records'
import { actionRecord } from '../engine/action'

export class OpenSettingsData extends record('OpenSettingsData', { flow_id: string }) {}

export class OpenSettingsAction extends actionRecord('OpenSettingsAction', { data: nested(OpenSettingsData) }) {
  override run() {
    return refetchOnReturn(openSettings())
  }
}
