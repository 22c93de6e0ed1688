import { boolean, nested, record, string } from '../../../records'
import { events } from '../../events/component-event'
import { componentRecord } from '../component'

export class NoveltyBannerComponentAttributes extends record('NoveltyBannerComponentAttributes', {
  background_color: string,
  tag_text: string,
  title: string,
  subtitle: string,
  use_full_width: boolean.optional(),
}) {}

export class NoveltyBannerComponent extends componentRecord('NoveltyBannerComponent', {
  attributes: nested(NoveltyBannerComponentAttributes),
  events,
}) {}
