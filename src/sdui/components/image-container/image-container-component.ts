import { integer, nested, record, string } from '../../../records'
import { events } from '../../events/component-event'
import { componentRecord, components } from '../component'
import { style } from '../component-style'

export class ImageContainerComponentAttributes extends record('ImageContainerComponentAttributes', {
  image_width: integer,
  image_height: integer,
  image_url: string,
}) {}

export class ImageContainerComponent extends componentRecord('ImageContainerComponent', {
  style,
  attributes: nested(ImageContainerComponentAttributes),
  content: components,
  events,
}) {}
