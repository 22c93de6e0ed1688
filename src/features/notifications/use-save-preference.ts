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

/** Returns `save`, which saves the selected option. If that fails, an alert appears, and the previous option stays selected. */
export function useSavePreference() {
  const queries = useQueryClient()
  const copy = useCopy(NotificationSettingsModuleCopies)
  const mutation = usePageMutation<NotificationPreferenceReply, NotificationOption>(
    (mutation, { id }) => mutation.send(putNotificationPreference(id)),
    {
      idempotent: true,
      // Prevents a refetch after a success, because `save` then updates the cached data.
      invalidates: { ...preferenceUnconfirmed, emit() {} },
    },
  )

  const save = async (option: NotificationOption) => {
    const result = await mutation.mutate(option)
    if (result.state !== 'succeeded') return showErrorAlert(failureMessage(result, copy.errorSubtitle))
    const { queryKey } = backendQuery(notificationSettings())
    // A refetch that is still running would overwrite the new option in the cache.
    await queries.cancelQueries({ queryKey })
    queries.setQueryData<NotificationSettingsModel>(queryKey, settings =>
      settings?.with({ options: settings.options.map(other => other.with({ enabled: other.id === option.id })) }),
    )
    if (result.data.message) showSuccessAlert(result.data.message)
  }
  return { save, isRunning: mutation.state === 'running' }
}
