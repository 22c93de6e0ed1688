import { nested, record, string } from '../../records'
import { share } from '../../screen-kit/share'

export class ShareTextData extends record('ShareTextData', { message: string }) {}

export class ShareTextAction extends record('ShareTextAction', { data: nested(ShareTextData) }) {
  /** The user can't change any data in a share sheet. */
  get mayChangeData() {
    return false
  }

  open() {
    return share(this.data.message)
  }
}
