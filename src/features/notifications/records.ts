import { flag, list, nested, record, text } from '../../records'

/** What the user is asked before an option is taken. */
export class NotificationOptionModal extends record('NotificationOptionModal', {
  title: text,
  primaryButton: text.from('primary_button'),
  secondaryButton: text.from('secondary_button'),
  disclaimer: text.optional(),
}) {}

export class NotificationOption extends record('NotificationOption', {
  id: text,
  iconUrl: text.from('icon_url'),
  text,
  enabled: flag,
  modal: nested(NotificationOptionModal),
}) {}

export class NotificationSettingsModel extends record('NotificationSettingsModel', {
  title: text,
  options: list(nested(NotificationOption)),
  disclaimer: text.optional(),
}) {}

export class NotificationPreferenceReply extends record('NotificationPreferenceReply', {
  message: text.optional(),
}) {}
