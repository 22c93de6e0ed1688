import { boolean, nested, record } from '../../records'
import { MobileApiActionData } from './mobile-api-action-data'
import { navigateInHost } from './mobile-api-navigation'

export class MobileApiCleanNavigationAction extends record('MobileApiCleanNavigationAction', {
  data: nested(MobileApiActionData),
  close_flow: boolean.optional(),
}) {
  open() {
    return navigateInHost(this.data, true)
  }
}
