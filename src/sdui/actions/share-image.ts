import { blockWhileOpening } from '../../host-bridge/device'
import { integer, nested, record, string } from '../../records'
import { actionRecord } from '../engine/action'
import type { ActionContext } from '../engine/action-context'

export class ShareImageData extends record('ShareImageData', {
  /** Milliseconds to wait before the screenshot is taken. */
  delay: integer.default(150),
  message: string.default(''),
}) {}

export class ShareImageAction extends actionRecord('ShareImageAction', { data: nested(ShareImageData) }) {
  override run({ sdui }: ActionContext) {
    const { share } = sdui.pageState.screenshot
    return share
      ? blockWhileOpening(share(this.data.message, this.data.delay))
      : sdui.logMistake('The page has no ScreenshotComponent')
  }
}
