import { flag, nested, record } from '../../records'
import { MobileApiActionData } from './mobile-api-action-data'

export class MobileApiCleanNavigationAction extends record('MobileApiCleanNavigationAction', {
  data: nested(MobileApiActionData),
  close_flow: flag.optional(),
}) {}
