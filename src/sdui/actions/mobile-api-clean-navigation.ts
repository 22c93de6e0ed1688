import { boolean, nested } from '../../records'
import { actionRecord } from '../engine/action'
import { MobileApiActionData } from './mobile-api-action-data'
import { navigateInHost } from './mobile-api-navigation'

export class MobileApiCleanNavigationAction extends actionRecord('MobileApiCleanNavigationAction', {
  data: nested(MobileApiActionData),
  close_flow: boolean.optional(),
}) {
  override run() {
    return navigateInHost(this.data, true)
  }
}
