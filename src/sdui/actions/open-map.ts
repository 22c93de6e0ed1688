import { openInternalUrl, refetchOnReturn } from '../../host-bridge/device'
import { integer, nested, record, string } from '../../records'
import { awaitWhilePageOpen } from '../../screen-kit/mutations/response-guard'
import type { Page } from '../../screen-kit/navigation/page'
import { actionRecord } from '../engine/action'
import type { ActionContext } from '../engine/action-context'
import { getCoordinates } from './get-coordinates'

/** `url` contains the placeholders "{latitude}", "{longitude}" and "{zoom}". */
export class OpenMapData extends record('OpenMapData', { url: string, zoom: integer.default(6) }) {}

export class OpenMapAction extends actionRecord('OpenMapAction', { data: nested(OpenMapData) }) {
  override run({ sdui }: ActionContext) {
    return refetchOnReturn(this.open(sdui.page))
  }

  private async open(page: Page) {
    const position = await awaitWhilePageOpen(page, getCoordinates())
    if (!position) return
    const values: Record<string, string> = { ...position, zoom: String(this.data.zoom) }
    await openInternalUrl(this.data.url.replace(/\{(latitude|longitude|zoom)\}/g, (_, name) => values[name] ?? ''))
  }
}
