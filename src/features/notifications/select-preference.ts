import { useQueryClient } from '@tanstack/react-query'
import { useCopy } from '../../copies/use-copy'
import { showErrorAlert, showSuccessAlert } from '../../host-bridge/alerts'
import { useOrder } from '../../screen-kit/orders/use-order'
import { wordsForOrder } from '../../screen-kit/orders/words-for-order'
import { backendQuery } from '../../screen-kit/use-backend'
import { NotificationSettingsModuleCopies } from './copies'
import { preferenceInDoubt } from './preference-in-doubt'
import type { NotificationOption, NotificationPreferenceReply, NotificationSettingsModel } from './records'
import { notificationSettings, putNotificationPreference } from './requests'

/** Saves the user's choice. When that is refused, the choice stays as it was, and can be made again. */
export function useSelectPreference() {
  const queries = useQueryClient()
  const copy = useCopy(NotificationSettingsModuleCopies)
  const order = useOrder<NotificationPreferenceReply, NotificationOption>(
    (order, { id }) => order.send(putNotificationPreference(id)),
    {
      repeatable: true,
      changes: { ...preferenceInDoubt, send() {} }, // a choice that was saved is written below
    },
  )

  const select = async (chosen: NotificationOption) => {
    const end = await order.place(chosen)
    if (end.state !== 'done') return showErrorAlert(wordsForOrder(end, copy.errorSubtitle))
    const { queryKey } = backendQuery(notificationSettings())
    // What the backend has confirmed stands, whatever was asked for before.
    await queries.cancelQueries({ queryKey })
    queries.setQueryData<NotificationSettingsModel>(queryKey, settings =>
      settings?.with({ options: settings.options.map(option => option.with({ enabled: option.id === chosen.id })) }),
    )
    if (end.result.message) showSuccessAlert(end.result.message)
  }
  return { select, isRunning: order.state === 'running' }
}
