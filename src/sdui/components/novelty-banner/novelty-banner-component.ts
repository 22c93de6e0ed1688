import { flag, nested, record, text } from '../../../records'
import { events } from '../../events/component-event'
import { attributes } from '../attribute-groups'

export class NoveltyBannerComponentAttributes extends attributes('NoveltyBannerComponentAttributes', {
  background_color: text,
  tag_text: text,
  title: text,
  subtitle: text,
  use_full_width: flag.optional(),
}) {}

export class NoveltyBannerComponent extends record('NoveltyBannerComponent', {
  id: text,
  attributes: nested(NoveltyBannerComponentAttributes),
  events,
}) {}
