import { flag, nested, record, text } from '../../../records'
import { ServiceSearchState } from './billers'

export class ServiceSearchRouteArgs extends record('ServiceSearchRouteArgs', {
  query: nested(ServiceSearchState),
  /** What the empty search field says. */
  searchLabel: text,
  /** The user looks for a biller whose bill is to be saved. */
  toSave: flag.or(false),
  /** The category's name; empty for all billers. */
  title: text.or(''),
}) {}
