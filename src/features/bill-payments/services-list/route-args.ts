import { boolean, nested, record, string } from '../../../records'
import { ServiceSearchState } from './billers'

export class ServiceSearchRouteArgs extends record('ServiceSearchRouteArgs', {
  query: nested(ServiceSearchState),
  /** Placeholder of the search field. */
  searchLabel: string,
  /** True if the user opens the list to save a bill, and not only to pay one. */
  toSave: boolean.default(false),
  /** Name of the category, or empty for all billers. */
  title: string.default(''),
}) {}
