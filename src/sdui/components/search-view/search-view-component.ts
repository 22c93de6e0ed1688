import { flag, nested, real, record, text } from '../../../records'
import { events } from '../../events/component-event'
import { margins } from '../attribute-groups'
import { componentRecord, components } from '../component'

export class SearchViewComponentAttributes extends record('SearchViewComponentAttributes', {
  hint_label: text,
  has_cancel: flag.or(false),
  cancel_button_text: text.or(''),
  empty_status_image: text.optional(),
  empty_status_image_size: real.or(88),
  empty_status_text: text.optional(),
  ...margins(real.or(16)),
}) {}

export class SearchViewComponent extends componentRecord('SearchViewComponent', {
  attributes: nested(SearchViewComponentAttributes),
  options: components.or([]),
  events,
}) {}
