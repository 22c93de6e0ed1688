import { boolean, nested, record, string } from '../../../records'
import { ServiceSearchState } from './billers'

export class ServiceSearchRouteArgs extends record('ServiceSearchRouteArgs', {
  query: nested(ServiceSearchState),
  /** What the empty search field says. */
  searchLabel: string,
  /** The user looks for a biller whose bill is to be saved. */
  toSave: boolean.default(false),
  /** The category's name; empty for all billers. */
  title: string.default(''),
}) {}
