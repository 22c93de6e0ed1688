import { integer, nested, record, string } from '../../records'
import type { SduiPageController } from '../page/sdui-page-controller'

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

  async open({ pageState }: SduiPageController) {
    const { share } = pageState.screenshot
    if (!share) throw new Error('The page has no ScreenshotComponent')
    await share(this.data.message, this.data.delay)
  }
}
