import { showInfoAlert } from '../../host-bridge/alerts'
import { blockWhileOpening, openExternalUrl, openInternalUrl, refetchOnReturn } from '../../host-bridge/device'
import { sendToHost } from '../../host-bridge/host-messages'
import { boolean, nested } from '../../records'
import { actionRecord } from '../engine/action'
import type { ActionContext } from '../engine/action-context'
import type { SduiPageController } from '../engine/sdui-page-controller'
import { sduiReload } from '../engine/sdui-reload'
import { getHostMessage, NativeEventData, needsRefetch, webActions } from './native/native-event-data'

export class MobileApiNativeAction extends actionRecord('MobileApiNativeAction', {
  data: nested(NativeEventData),
  close_flow: boolean.optional(),
}) {
  /** For example, each event of an updated balance refetches the page. */
  override get runsForRepeatedEvent() {
    return true
  }

  override run({ sdui }: ActionContext) {
    return (needsRefetch(this.data) ? refetchOnReturn : blockWhileOpening)(this.open(sdui))
  }

  private async open(sdui: SduiPageController) {
    const { data } = this
    const message = getHostMessage(data)
    if (message) return sendToHost(message.messageId, message.params)
    if (data instanceof webActions.homeEntranceToast.payload) return showInfoAlert(data.message)
    if (data instanceof webActions.openUrl.payload) return openInternalUrl(data.url, { isPdf: data.is_pdf })
    if (data instanceof webActions.openExternalUrl.payload) return openExternalUrl(data.url)
    // The only remaining action is "reload-sdui".
    sdui.closeModal()
    return sduiReload.emit()
  }
}
