import { boolean, nested, number, record, string } from '../../../records'
import { componentRecord, components } from '../../engine/component'
import { events } from '../../engine/component-event'
import { style } from '../tokens/component-style'

export class ToolbarComponentAttributes extends record('ToolbarComponentAttributes', {
  title: string.optional(),
  title_text_color: string.optional(),
  title_text_align: string.optional(),
  subtitle: string.optional(),
  subtitle_text_color: string.optional(),
  subtitle_text_align: string.optional(),
  type: string.optional(),
  with_back_button: boolean.default(true),
  has_divider: boolean.default(false),
  horizontal_padding: number.default(16),
  support_quillmore_on_back_pressed: boolean.default(false),
}) {}

export class ToolbarComponent extends componentRecord('ToolbarComponent', {
  style,
  attributes: nested(ToolbarComponentAttributes).optional(),
  actions: components.default([]),
  events,
  content: components.default([]),
}) {}
