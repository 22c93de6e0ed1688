import { blockWhileOpening } from '../../host-bridge/device'
import { nested, record, string } from '../../records'
import { share } from '../../screen-kit/share'
import { actionRecord } from '../engine/action'

export class ShareTextData extends record('ShareTextData', { message: string }) {}

export class ShareTextAction extends actionRecord('ShareTextAction', { data: nested(ShareTextData) }) {
  override run() {
    return blockWhileOpening(share(this.data.message))
  }
}
