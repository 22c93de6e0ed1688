import { boolean, nested, number, record, string } from '../../../records'
import { componentRecord } from '../../engine/component'
import { events } from '../../engine/component-event'
import { margins } from '../parts/attribute-groups'
import { style } from '../tokens/component-style'

export class ImageComponentAttributes extends record('ImageComponentAttributes', {
  url: string.optional(),
  image_id: string.optional(),
  alignment: string.optional(),
  width: number.optional(),
  height: number.optional(),
  is_enabled: boolean.default(true),
  tag_text: string.optional(),
  ...margins(number.default(0)),
}) {}

export class ImageComponent extends componentRecord('ImageComponent', {
  attributes: nested(ImageComponentAttributes),
  style: style.optional(),
  events,
}) {}
