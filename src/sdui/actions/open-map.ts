import { openInternalUrl } from '../../host-bridge/device'
import { integer, nested, record, string } from '../../records'
import { awaitWhilePageOpen } from '../../screen-kit/mutations/response-guard'
import type { SduiPageController } from '../engine/sdui-page-controller'
import { getCoordinates } from './get-coordinates'

/** `url` contains the placeholders "{latitude}", "{longitude}" and "{zoom}". */
export class OpenMapData extends record('OpenMapData', { url: string, zoom: integer.default(6) }) {}

export class OpenMapAction extends record('OpenMapAction', { data: nested(OpenMapData) }) {
  async open(sdui: SduiPageController) {
    const position = await awaitWhilePageOpen(sdui.page, getCoordinates())
    if (!position) return
    const values: Record<string, string> = { ...position, zoom: String(this.data.zoom) }
    await openInternalUrl(this.data.url.replace(/\{(latitude|longitude|zoom)\}/g, (_, name) => values[name] ?? ''))
  }
}
