import { flag, nested, record } from '../../records'
import { NativeEventData } from './native/native-event-data'

export class MobileApiNativeAction extends record('MobileApiNativeAction', {
  data: nested(NativeEventData),
  close_flow: flag.optional(),
}) {}
