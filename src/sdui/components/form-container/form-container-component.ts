import { nested, record, text } from '../../../records'
import { events } from '../../events/component-event'
import { attributes } from '../attribute-groups'
import { component, components } from '../component'

export class FormContainerComponentAttributes extends attributes('FormContainerComponentAttributes', {
  use_theme: text.or('light'),
  background_color: text.optional(),
  form_id: text.optional(),
}) {}

export class FormContainerComponent extends record('FormContainerComponent', {
  id: text,
  type: text,
  attributes: nested(FormContainerComponentAttributes),
  content: components,
  events,
  footer: components.optional(),
  toolbar: component.optional(),
}) {}
