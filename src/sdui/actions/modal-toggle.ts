import { anything, flag, map, nested, record, text } from '../../records'
import { ContainerModal } from '../components/container/container-modal'
import type { SduiModal, SduiPageController } from '../page/sdui-page-controller'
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
  pressed(page: SduiPageController) {
    return () => page.run(this)
  }

  async run(page: SduiPageController) {
    const { show, type, id, remote_attributes } = this.data
    const loading = { loading: true }
    const put = (modal: SduiModal | undefined) => {
      // The user may have closed the sheet while it was loading.
      if (page.view.getState().modal === loading) page.view.setState({ modal })
    }

    page.view.setState({ modal: show ? loading : undefined })
    if (!show) return
    if (type !== 'remote' || !remote_attributes) {
      await new Promise(resolve => setTimeout(resolve, 500))
      return put({ loading: false, id })
    }
    const { api, headers } = page.requests
    const { path, method, params } = remote_attributes
    try {
      const modal = await askBackend(
        { api, headers, path, method, values: params, onlyPostHasBody: true },
        ContainerModal,
      )
      page.report(modal.events?.[0]?.analytics)
      put({ loading: false, components: modal.content })
    } catch (error) {
      put(undefined)
      throw error
    }
  }
}
