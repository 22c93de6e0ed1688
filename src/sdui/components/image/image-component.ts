import { flag, nested, real, record, text } from '../../../records'
import { events } from '../../events/component-event'
import { margins } from '../attribute-groups'
import { componentRecord } from '../component'
import { style } from '../component-style'

export class ImageComponentAttributes extends record('ImageComponentAttributes', {
  url: text.optional(),
  image_id: text.optional(),
  alignment: text.optional(),
  width: real.optional(),
  height: real.optional(),
  is_enabled: flag.or(true),
  tag_text: text.optional(),
  ...margins(real.or(0)),
}) {}

export class ImageComponent extends componentRecord('ImageComponent', {
  attributes: nested(ImageComponentAttributes),
  style: style.optional(),
  events,
}) {}
