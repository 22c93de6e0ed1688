import { nested, record, string } from '../../records'
import { share } from '../../screen-kit/share'

export class ShareTextData extends record('ShareTextData', { message: string }) {}

export class ShareTextAction extends record('ShareTextAction', { data: nested(ShareTextData) }) {
  /** Sharing doesn't change any data. */
  get needsRefetch() {
    return false
  }

  open() {
    return share(this.data.message)
  }
}
