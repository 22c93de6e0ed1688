import { nested, record, text } from '../../records'
import { share } from '../../screen-kit/hand-over'

export class ShareTextData extends record('ShareTextData', { message: text }) {}

export class ShareTextAction extends record('ShareTextAction', { data: nested(ShareTextData) }) {
  open() {
    return share(this.data.message)
  }
}
