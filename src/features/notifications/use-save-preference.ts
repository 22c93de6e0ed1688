import { useQueryClient } from '@tanstack/react-query'
import { useCopy } from '../../copies/use-copy'
import { showErrorAlert, showSuccessAlert } from '../../host-bridge/alerts'
import { failureMessage } from '../../screen-kit/mutations/failure-message'
import { usePageMutation } from '../../screen-kit/mutations/use-page-mutation'
import { updateQueryData } from '../../screen-kit/update-query-data'
import { backendQuery } from '../../screen-kit/use-backend-query'
import { NotificationSettingsModuleCopies } from './copies'
import { preferencesStale } from './preferences-stale'
import type { NotificationOption, NotificationPreferenceReply } from './records'
import { notificationSettings, putNotificationPreference } from './requests'

/** Saves the selected notification option, and shows an alert if that fails. */
export function useSavePreference() {
  const queryClient = useQueryClient()
  const copy = useCopy(NotificationSettingsModuleCopies)
  const mutation = usePageMutation<NotificationPreferenceReply, NotificationOption>(
    (mutation, { id }) => mutation.send(putNotificationPreference(id)),
    { idempotent: true },
  )

  const save = async (option: NotificationOption) => {
    const result = await mutation.mutate(option)
    if (result.state === 'unknown') preferencesStale.emitRepeatedly()
    if (result.state !== 'succeeded') return showErrorAlert(failureMessage(result, copy.errorSubtitle))
    updateQueryData(queryClient, backendQuery(notificationSettings()), settings =>
      settings?.with({ options: settings.options.map(other => other.with({ enabled: other.id === option.id })) }),
    )
    if (result.data.message) showSuccessAlert(result.data.message)
  }
  return { save, isRunning: mutation.state === 'running' }
}
