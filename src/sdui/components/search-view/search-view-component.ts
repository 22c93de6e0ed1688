import { boolean, nested, number, record, string } from '../../../records'
import { componentRecord, components } from '../../engine/component'
import { events } from '../../engine/component-event'
import { margins } from '../parts/attribute-groups'

export class SearchViewComponentAttributes extends record('SearchViewComponentAttributes', {
  hint_label: string,
  has_cancel: boolean.default(false),
  cancel_button_text: string.default(''),
  empty_status_image: string.optional(),
  empty_status_image_size: number.default(88),
  empty_status_text: string.optional(),
  ...margins(number.default(16)),
}) {}

export class SearchViewComponent extends componentRecord('SearchViewComponent', {
  attributes: nested(SearchViewComponentAttributes),
  options: components.default([]),
  events,
}) {
  override get isFilter() {
    return true
  }
}
