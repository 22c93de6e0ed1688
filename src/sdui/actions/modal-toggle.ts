import { after } from '../../host-bridge/call-host'
import { anything, flag, map, nested, record, text } from '../../records'
import { modalsOf } from '../components/container/container-component'
import { ContainerModal } from '../components/container/container-modal'
import type { Handler, SduiModal, SduiPageController } from '../page/sdui-page-controller'
import { askBackend } from './ask-backend'

export class RemoteModalRequest extends record('RemoteModalRequest', {
  path: text,
  method: text,
  params: map(anything).optional(),
}) {}

export class ModalToggleData extends record('ModalToggleData', {
  show: flag,
  type: text.optional(),
  id: text.optional(),
  remote_attributes: nested(RemoteModalRequest).optional(),
}) {}

export class ModalToggleAction extends record('ModalToggleAction', { data: nested(ModalToggleData) }) {
  pressed(page: SduiPageController): Handler {
    return () => page.run(this)
  }

  async run(page: SduiPageController) {
    const { show, type, id, remote_attributes } = this.data
    const loading = { loading: true }
    // The user may have closed the sheet meanwhile.
    const put = (modal: SduiModal | undefined) => {
      const isOpen = page.view.getState().modal === loading
      if (isOpen) page.view.setState({ modal })
      return isOpen
    }

    const isRemote = type === 'remote' && remote_attributes !== undefined
    if (show && !isRemote && !sheetOf(page, id)) throw new Error(`The page has no sheet "${id}"`)
    page.view.setState({ modal: show ? loading : undefined })
    if (!show) return
    if (isRemote) {
      const modal = await fetchModal(page, remote_attributes).catch(error => {
        put(undefined)
        throw error
      })
      await page.seen()
      page.report(modal.events?.[0]?.analytics)
      put({ loading: false, content: modal.content })
    } else {
      await after(500)
      const modal = sheetOf(page, id)
      const [first] = modal?.events ?? []
      if (put({ loading: false, content: modal?.content }) && first)
        page.handlerOf([first], undefined, first.type, `sheet ${id}`)?.()
    }
  }
}

const fetchModal = (page: SduiPageController, { path, method, params }: RemoteModalRequest) =>
  askBackend(page, { ...page.requests, path, method, values: params, onlyPostHasBody: true }, ContainerModal)

const sheetOf = ({ root }: SduiPageController, id: string | undefined) =>
  root && Array.from(modalsOf(root)).find(modal => modal.id === id)
