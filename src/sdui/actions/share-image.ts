import { integer, nested, record, string } from '../../records'
import type { SduiPageController } from '../engine/sdui-page-controller'

export class ShareImageData extends record('ShareImageData', {
  /** Milliseconds to wait before the screenshot is taken. */
  delay: integer.default(150),
  message: string.default(''),
}) {}

export class ShareImageAction extends record('ShareImageAction', { data: nested(ShareImageData) }) {
  /** Sharing doesn't change any data. */
  get needsRefetch() {
    return false
  }

  async open(sdui: SduiPageController) {
    const { share } = sdui.pageState.screenshot
    if (share) await share(this.data.message, this.data.delay)
    else sdui.logMistake('The page has no ScreenshotComponent')
  }
}
