import { boolean, nested, record, string } from '../../../records'
import { ServiceSearchState } from './billers'

export class ServiceSearchRouteArgs extends record('ServiceSearchRouteArgs', {
  query: nested(ServiceSearchState),
  /** Placeholder of the search field. */
  searchLabel: string,
  /** Whether the user wants to save a bill of the selected biller. */
  toSave: boolean.default(false),
  /** Name of the category, or empty for all billers. */
  title: string.default(''),
}) {}
