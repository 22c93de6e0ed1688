import { nested, record, text } from '../../../records'
import { events } from '../../events/component-event'
import { component, componentRecord, components } from '../component'

export class FormContainerComponentAttributes extends record('FormContainerComponentAttributes', {
  use_theme: text.or('light'),
  background_color: text.optional(),
  form_id: text.optional(),
}) {}

export class FormContainerComponent extends componentRecord('FormContainerComponent', {
  type: text,
  attributes: nested(FormContainerComponentAttributes),
  content: components,
  events,
  footer: components.optional(),
  toolbar: component.optional(),
}) {}
