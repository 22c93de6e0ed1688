import { nested, record, text } from '../../records'

export class FilterData extends record('FilterData', { type: text, filter: text }) {}

export class FilterAction extends record('FilterAction', { data: nested(FilterData) }) {}
