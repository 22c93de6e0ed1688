import { loadInPlace } from '../../design-system/press/tap-tracker'
import { delay } from '../../host-bridge/call-host'
import { boolean, dictionary, hashKey, nested, record, string, unknown } from '../../records'
import { actionRecord } from '../engine/action'
import type { ActionContext } from '../engine/action-context'
import { assignScopes } from '../engine/assign-scopes'
import { ContainerModal, getModals } from '../engine/container-modal'
import { modalScope } from '../engine/scopes'
import type { SduiPageController } from '../engine/sdui-page-controller'
import type { SduiModal } from '../engine/sdui-page-state'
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

/** Opens or closes a modal. */
export class ModalToggleAction extends actionRecord('ModalToggleAction', { data: nested(ModalToggleData) }) {
  override get isTracked() {
    return false
  }

  override get isRepeatable() {
    return true
  }

  override run(context: ActionContext) {
    const { sdui } = context
    if (!this.data.show) return sdui.closeModal()
    sdui.runAndLogErrors(() => loadInPlace(() => this.open(context))) // without waiting, because the user can close the modal and open it again
  }

  private async open(context: ActionContext) {
    const { sdui } = context
    const { type, id = '', remote_attributes } = this.data
    const isRemote = type === 'remote' && remote_attributes !== undefined
    const name = isRemote ? hashKey(remote_attributes) : id
    const loadingModal = { name, loading: true }
    /** Replaces the loading modal. Returns false if the user has already closed it. */
    const replaceLoadingModal = (modal: SduiModal | undefined) => {
      const isOpen = sdui.view.getState().modal === loadingModal
      if (isOpen) sdui.view.setState({ modal })
      return isOpen
    }

    if (!isRemote && !findModal(sdui, id)) throw new Error(`The page has no modal "${id}"`)
    sdui.view.setState({ modal: loadingModal })
    if (isRemote) {
      const modal = await fetchModal(context, remote_attributes).catch(error => {
        replaceLoadingModal(undefined)
        throw error
      })
      assignScopes(modal.content)
      await sdui.page.untilVisible()
      sdui.trackEvent(modal.events?.[0]?.analytics)
      replaceLoadingModal({ name, loading: false, content: modal.content })
    } else {
      await delay(500)
      const modal = findModal(sdui, id)
      const [event] = modal?.events ?? []
      if (replaceLoadingModal({ name, loading: false, content: modal?.content }) && event)
        sdui
          .inScope(modalScope(name))
          .getHandler(
            { events: [event] },
            { type: event.type, key: 'modal', isStartedByHost: context.isStartedByHost },
          )?.()
    }
  }
}

const fetchModal = (context: ActionContext, { path, method, params }: RemoteModalRequest) =>
  sendBackendRequest(
    context,
    { ...context.sdui.pageState.requestConfig, path, method, readOnly: true, values: params, onlyPostHasBody: true },
    ContainerModal,
  )

const findModal = ({ pageState: { root } }: SduiPageController, id: string) =>
  root && Array.from(getModals(root)).find(modal => modal.id === id)
