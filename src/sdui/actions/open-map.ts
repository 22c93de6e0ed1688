import { integer, nested, record, text } from '../../records'

/** `url` holds the places "{latitude}", "{longitude}" and "{zoom}". */
export class OpenMapData extends record('OpenMapData', { url: text, zoom: integer.or(6) }) {}

export class OpenMapAction extends record('OpenMapAction', { data: nested(OpenMapData) }) {}
