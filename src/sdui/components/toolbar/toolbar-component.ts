import { flag, nested, real, record, text } from '../../../records'
import { events } from '../../events/component-event'
import { componentRecord, components } from '../component'
import { style } from '../component-style'

export class ToolbarComponentAttributes extends record('ToolbarComponentAttributes', {
  title: text.optional(),
  title_text_color: text.optional(),
  title_text_align: text.optional(),
  subtitle: text.optional(),
  subtitle_text_color: text.optional(),
  subtitle_text_align: text.optional(),
  type: text.optional(),
  with_back_button: flag.or(true),
  has_divider: flag.or(false),
  horizontal_padding: real.or(16),
  support_quillmore_on_back_pressed: flag.or(false),
}) {}

export class ToolbarComponent extends componentRecord('ToolbarComponent', {
  style,
  attributes: nested(ToolbarComponentAttributes).optional(),
  actions: components.or([]),
  events,
  content: components.or([]),
}) {}
