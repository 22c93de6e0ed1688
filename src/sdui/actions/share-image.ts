import { integer, nested, record, text } from '../../records'
import { shareView } from '../../screen-kit/capture/share-view'
import type { SduiPageController } from '../page/sdui-page-controller'

export class ShareImageData extends record('ShareImageData', {
  /** Milliseconds before the picture is taken. */
  delay: integer.or(150),
  message: text.or(''),
}) {}

export class ShareImageAction extends record('ShareImageAction', { data: nested(ShareImageData) }) {
  open(sdui: SduiPageController) {
    return shareView(sdui.capture.area, this.data.message, { settling: this.data.delay })
  }
}
