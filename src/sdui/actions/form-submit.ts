import { boolean, nested } from '../../records'
import { actionRecord, logUnimplemented } from '../engine/action'
import { MobileApiActionData } from './mobile-api-action-data'

/** The backend can send this action, but it has no effect. */
export class FormSubmitAction extends actionRecord('FormSubmitAction', {
  data: nested(MobileApiActionData),
  close_flow: boolean.optional(),
}) {
  override run() {
    logUnimplemented(this)
  }
}
