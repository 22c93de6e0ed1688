import { useQueryClient } from '@tanstack/react-query'
import { useCopy } from '../../copies/use-copy'
import { showErrorAlert, showSuccessAlert } from '../../host-bridge/alerts'
import { send } from '../../host-bridge/backend-request'
import { wordsFor } from '../../host-bridge/request-errors'
import { useOrder } from '../../screen-kit/order'
import { backendQuery } from '../../screen-kit/use-backend'
import { NotificationSettingsModuleCopies } from './copies'
import type { NotificationOption, NotificationSettingsModel } from './records'
import { notificationSettings, putNotificationPreference } from './requests'

/** Saves the user's choice. When that fails, the choice stays as it was, and can be made again. */
export function useSelectPreference() {
  const queries = useQueryClient()
  const copy = useCopy(NotificationSettingsModuleCopies)
  const order = useOrder(({ id }: NotificationOption) => send(putNotificationPreference(id)), { repeatable: true })

  const select = async (chosen: NotificationOption) => {
    const end = await order.place(chosen)
    if (end.state !== 'done') return showErrorAlert(wordsFor(end.error, copy.errorSubtitle))
    queries.setQueryData<NotificationSettingsModel>(backendQuery(notificationSettings()).queryKey, settings =>
      settings?.with({ options: settings.options.map(option => option.with({ enabled: option.id === chosen.id })) }),
    )
    if (end.result.message) showSuccessAlert(end.result.message)
  }
  return { select, isRunning: order.state === 'running' }
}
