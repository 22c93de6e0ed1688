import { flag, nested, record, text } from '../../records'

export class ToastData extends record('ToastData', { message: text, is_warning: flag.optional() }) {}

export class ToastAction extends record('ToastAction', { data: nested(ToastData), close_flow: flag.optional() }) {}
