import { array, boolean, decoration, nested, record, string } from '../../records'

/** Texts of the modal that asks the user to confirm a change of the notification settings. */
export class NotificationOptionModal extends record('NotificationOptionModal', {
  title: string,
  primaryButton: string.from('primary_button'),
  secondaryButton: string.from('secondary_button'),
  disclaimer: string.optional(),
}) {}

export class NotificationOption extends record('NotificationOption', {
  id: string,
  iconUrl: decoration.from('icon_url'),
  text: string,
  enabled: boolean,
  modal: nested(NotificationOptionModal),
}) {}

export class NotificationSettingsModel extends record('NotificationSettingsModel', {
  title: string,
  options: array(nested(NotificationOption)),
  disclaimer: string.optional(),
}) {}

export class NotificationPreferenceReply extends record('NotificationPreferenceReply', {
  message: string.optional(),
}) {}
