import { nested, record, string } from '../../records'
import { share } from '../../screen-kit/share'

export class ShareTextData extends record('ShareTextData', { message: string }) {}

export class ShareTextAction extends record('ShareTextAction', { data: nested(ShareTextData) }) {
  /** The page doesn't refetch its data after the user has closed the share sheet. */
  get needsRefetch() {
    return false
  }

  open() {
    return share(this.data.message)
  }
}
