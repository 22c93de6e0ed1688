import { decoration, integer, nested, record } from '../../../records'
import { componentRecord, components } from '../../engine/component'
import { events } from '../../engine/component-event'
import { style } from '../tokens/component-style'

export class ImageContainerComponentAttributes extends record('ImageContainerComponentAttributes', {
  image_width: integer,
  image_height: integer,
  image_url: decoration,
}) {}

export class ImageContainerComponent extends componentRecord('ImageContainerComponent', {
  style,
  attributes: nested(ImageContainerComponentAttributes),
  content: components,
  events,
}) {}
