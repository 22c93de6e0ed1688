import { integer, nested, record, text } from '../../../records'
import { events } from '../../events/component-event'
import { attributes } from '../attribute-groups'
import { components } from '../component'
import { style } from '../component-style'

export class ImageContainerComponentAttributes extends attributes('ImageContainerComponentAttributes', {
  image_width: integer,
  image_height: integer,
  image_url: text,
}) {}

export class ImageContainerComponent extends record('ImageContainerComponent', {
  id: text,
  style,
  attributes: nested(ImageContainerComponentAttributes),
  content: components,
  events,
}) {}
