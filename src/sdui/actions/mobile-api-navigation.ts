import { refetchOnReturn } from '../../host-bridge/device'
import { sendToHost } from '../../host-bridge/host-messages'
import { rawPath, url } from '../../host-bridge/url'
import { boolean, nested, record, string } from '../../records'
import { actionRecord } from '../engine/action'
import { MobileApiActionData } from './mobile-api-action-data'
import { queryEntries } from './send-backend-request'

export class MobileApiNavigationAction extends actionRecord('MobileApiNavigationAction', {
  data: nested(MobileApiActionData),
  close_flow: boolean.optional(),
}) {
  override run() {
    return navigateInHost(this.data, false)
  }
}

export class HostNavigateToArgs extends record('HostNavigateToArgs', { url: string, clean: boolean }) {}

/** Opens a native screen of the host. */
export const navigateInHost = ({ module, action_name, params }: MobileApiActionData, clean: boolean) =>
  refetchOnReturn(
    sendToHost(
      'navigateTo',
      new HostNavigateToArgs({
        url: `${url`mobile-api/${rawPath(module)}/${rawPath(action_name)}?`}${queryEntries(params)
          .map(entry => `${entry}&`)
          .join('')}`,
        clean,
      }),
    ),
  )
