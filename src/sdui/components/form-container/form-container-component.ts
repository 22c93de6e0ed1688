import { nested, record, string } from '../../../records'
import { component, componentRecord, components } from '../../engine/component'
import { events } from '../../engine/component-event'

export class FormContainerComponentAttributes extends record('FormContainerComponentAttributes', {
  use_theme: string.default('light'),
  background_color: string.optional(),
  form_id: string.optional(),
}) {}

export class FormContainerComponent extends componentRecord('FormContainerComponent', {
  type: string,
  attributes: nested(FormContainerComponentAttributes),
  content: components,
  events,
  footer: components.optional(),
  toolbar: component.optional(),
}) {}
