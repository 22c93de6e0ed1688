import { flag, nested, record, text } from '../../records'
import { MobileApiActionData } from './mobile-api-action-data'

export class MobileApiNavigationAction extends record('MobileApiNavigationAction', {
  data: nested(MobileApiActionData),
  close_flow: flag.optional(),
}) {}

/** What the host is told with the message "navigateTo". */
export class HostNavigateToArgs extends record('HostNavigateToArgs', { url: text, clean: flag }) {}
