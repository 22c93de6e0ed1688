import { flag, nested, record } from '../../records'
import { MobileApiActionData } from './mobile-api-action-data'

export class MobileApiHttpRequestAction extends record('MobileApiHttpRequestAction', {
  data: nested(MobileApiActionData),
  close_flow: flag.optional(),
}) {}
