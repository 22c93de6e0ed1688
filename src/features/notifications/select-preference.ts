import { useMutation, useQueryClient } from '@tanstack/react-query'
import { useCopy } from '../../copies/use-copy'
import { showErrorAlert, showSuccessAlert } from '../../host-bridge/alerts'
import { send } from '../../host-bridge/backend-request'
import { Mismatch } from '../../records'
import { backendQuery } from '../../screen-kit/use-backend'
import { NotificationSettingsModuleCopies } from './copies'
import type { NotificationOption, NotificationSettingsModel } from './records'
import { notificationSettings, putNotificationPreference } from './requests'

/** Saves the user's choice. When that fails, the choice stays as it was, and can be made again. */
export function useSelectPreference() {
  const queries = useQueryClient()
  const copy = useCopy(NotificationSettingsModuleCopies)
  const { queryKey } = backendQuery(notificationSettings())

  return useMutation({
    mutationFn: ({ id }: NotificationOption) => send(putNotificationPreference(id)),
    onSuccess({ message }, { id }) {
      queries.setQueryData<NotificationSettingsModel>(queryKey, settings =>
        settings?.with({ options: settings.options.map(option => option.with({ enabled: option.id === id })) }),
      )
      if (message) showSuccessAlert(message)
    },
    // What is wrong with a reply is no text for a user.
    onError: error => showErrorAlert(error instanceof Mismatch ? copy.errorSubtitle : error.message),
  })
}
