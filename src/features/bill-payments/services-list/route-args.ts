import { boolean, nested, record, string } from '../../../records'
import { ServiceSearchState } from './billers'

export class ServiceSearchRouteArgs extends record('ServiceSearchRouteArgs', {
  query: nested(ServiceSearchState),
  searchLabel: string,
  toSave: boolean.default(false),
  /** Name of the selected category. Empty if the page lists all billers. */
  title: string.default(''),
}) {}
