import { array, boolean, nested, record, string } from '../../records'

/** The texts of the modal in which the user confirms an option. */
export class NotificationOptionModal extends record('NotificationOptionModal', {
  title: string,
  primaryButton: string.from('primary_button'),
  secondaryButton: string.from('secondary_button'),
  disclaimer: string.optional(),
}) {}

export class NotificationOption extends record('NotificationOption', {
  id: string,
  iconUrl: string.from('icon_url'),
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
