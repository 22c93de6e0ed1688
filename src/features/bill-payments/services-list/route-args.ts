import { boolean, nested, record, string } from '../../../records'
import { ServiceSearchState } from './billers'

export class ServiceSearchRouteArgs extends record('ServiceSearchRouteArgs', {
  query: nested(ServiceSearchState),
  searchLabel: string,
  toSave: boolean.default(false),
  /** Name of the category, or empty for all billers. */
  title: string.default(''),
}) {}
