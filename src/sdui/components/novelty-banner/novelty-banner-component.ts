import { flag, nested, record, text } from '../../../records'
import { events } from '../../events/component-event'
import { componentRecord } from '../component'

export class NoveltyBannerComponentAttributes extends record('NoveltyBannerComponentAttributes', {
  background_color: text,
  tag_text: text,
  title: text,
  subtitle: text,
  use_full_width: flag.optional(),
}) {}

export class NoveltyBannerComponent extends componentRecord('NoveltyBannerComponent', {
  attributes: nested(NoveltyBannerComponentAttributes),
  events,
}) {}
