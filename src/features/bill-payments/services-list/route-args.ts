import { boolean, nested, record, string } from '../../../records'
import { ServiceSearchState } from './billers'

export class ServiceSearchRouteArgs extends record('ServiceSearchRouteArgs', {
  query: nested(ServiceSearchState),
  /** Placeholder of the search field. */
  searchLabel: string,
  /** True if the user wants to save the bill, and not only pay it. */
  toSave: boolean.default(false),
  /** Name of the category, or empty for all billers. */
  title: string.default(''),
}) {}
