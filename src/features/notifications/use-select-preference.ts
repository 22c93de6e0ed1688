import { useQueryClient } from '@tanstack/react-query'
import { useCopy } from '../../copies/use-copy'
import { showErrorAlert, showSuccessAlert } from '../../host-bridge/alerts'
import { failureMessage } from '../../screen-kit/mutations/failure-message'
import { usePageMutation } from '../../screen-kit/mutations/use-page-mutation'
import { backendQuery } from '../../screen-kit/use-backend-query'
import { NotificationSettingsModuleCopies } from './copies'
import { preferenceUnconfirmed } from './preference-unconfirmed'
import type { NotificationOption, NotificationPreferenceReply, NotificationSettingsModel } from './records'
import { notificationSettings, putNotificationPreference } from './requests'

/** Saves the user's choice. When that is refused, the choice stays as it was, and can be made again. */
export function useSelectPreference() {
  const queries = useQueryClient()
  const copy = useCopy(NotificationSettingsModuleCopies)
  const mutation = usePageMutation<NotificationPreferenceReply, NotificationOption>(
    (mutation, { id }) => mutation.send(putNotificationPreference(id)),
    {
      idempotent: true,
      invalidates: { ...preferenceUnconfirmed, emit() {} }, // a choice that was saved is written below
    },
  )

  const select = async (chosen: NotificationOption) => {
    const result = await mutation.mutate(chosen)
    if (result.state !== 'succeeded') return showErrorAlert(failureMessage(result, copy.errorSubtitle))
    const { queryKey } = backendQuery(notificationSettings())
    // What the backend has confirmed stands, whatever was asked for before.
    await queries.cancelQueries({ queryKey })
    queries.setQueryData<NotificationSettingsModel>(queryKey, settings =>
      settings?.with({ options: settings.options.map(option => option.with({ enabled: option.id === chosen.id })) }),
    )
    if (result.data.message) showSuccessAlert(result.data.message)
  }
  return { select, isRunning: mutation.state === 'running' }
}
