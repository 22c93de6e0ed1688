import { boolean, nested, record } from '../../records'
import { MobileApiActionData } from './mobile-api-action-data'

export class FormSubmitAction extends record('FormSubmitAction', {
  data: nested(MobileApiActionData),
  close_flow: boolean.optional(),
}) {}
