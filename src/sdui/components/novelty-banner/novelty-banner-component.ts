import { boolean, decoration, nested, record, string } from '../../../records'
import { componentRecord } from '../../engine/component'
import { events } from '../../engine/component-event'

export class NoveltyBannerComponentAttributes extends record('NoveltyBannerComponentAttributes', {
  background_color: decoration,
  tag_text: string,
  title: string,
  subtitle: string,
  use_full_width: boolean.optional(),
}) {}

export class NoveltyBannerComponent extends componentRecord('NoveltyBannerComponent', {
  attributes: nested(NoveltyBannerComponentAttributes),
  events,
}) {}
