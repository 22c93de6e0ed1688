import { share } from '../../host-bridge/device'
import { nested, record, text } from '../../records'

export class ShareTextData extends record('ShareTextData', { message: text }) {}

export class ShareTextAction extends record('ShareTextAction', { data: nested(ShareTextData) }) {
  open() {
    return share(this.data.message)
  }
}
