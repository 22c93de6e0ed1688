import { delay } from '../../host-bridge/call-host'
import { boolean, dictionary, hashKey, nested, record, string, unknown } from '../../records'
import { modalsOf } from '../components/container/container-component'
import { ContainerModal } from '../components/container/container-modal'
import { assignScopes, sheetScope } from '../page/scopes'
import type { Handler, SduiPageController } from '../page/sdui-page-controller'
import type { SduiModal } from '../page/sdui-page-state'
import { sendBackendRequest } from './send-backend-request'

export class RemoteModalRequest extends record('RemoteModalRequest', {
  path: string,
  method: string,
  params: dictionary(unknown).optional(),
}) {}

export class ModalToggleData extends record('ModalToggleData', {
  show: boolean,
  type: string.optional(),
  id: string.optional(),
  remote_attributes: nested(RemoteModalRequest).optional(),
}) {}

export class ModalToggleAction extends record('ModalToggleAction', { data: nested(ModalToggleData) }) {
  pressed(sdui: SduiPageController): Handler {
    return () => sdui.run(this)
  }

  async run(sdui: SduiPageController) {
    const { show, type, id = '', remote_attributes } = this.data
    if (!show) return sdui.closeSheet()
    const isRemote = type === 'remote' && remote_attributes !== undefined
    const name = isRemote ? hashKey(remote_attributes) : id
    const loading = { name, loading: true }
    // The user may have closed the sheet meanwhile.
    const put = (modal: SduiModal | undefined) => {
      const isOpen = sdui.view.getState().modal === loading
      if (isOpen) sdui.view.setState({ modal })
      return isOpen
    }

    if (!isRemote && !sheetOf(sdui, id)) throw new Error(`The page has no sheet "${id}"`)
    sdui.view.setState({ modal: loading })
    if (isRemote) {
      const modal = await fetchModal(sdui, remote_attributes).catch(error => {
        put(undefined)
        throw error
      })
      assignScopes(modal.content)
      await sdui.page.untilVisible()
      sdui.report(modal.events?.[0]?.analytics)
      put({ name, loading: false, content: modal.content })
    } else {
      await delay(500)
      const modal = sheetOf(sdui, id)
      const [first] = modal?.events ?? []
      if (put({ name, loading: false, content: modal?.content }) && first)
        sdui.inScope(sheetScope(name)).handlerOf([first], undefined, first.type, 'sheet')?.()
    }
  }
}

const fetchModal = (sdui: SduiPageController, { path, method, params }: RemoteModalRequest) =>
  sendBackendRequest(
    sdui,
    { ...sdui.shared.requests, path, method, values: params, onlyPostHasBody: true },
    ContainerModal,
  )

const sheetOf = ({ shared: { root } }: SduiPageController, id: string) =>
  root && Array.from(modalsOf(root)).find(modal => modal.id === id)
