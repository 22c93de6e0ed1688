import { boolean, type EnumMember, enumeration, nested, number, record, string } from '../../../records'
import { componentRecord } from '../../engine/component'
import { events } from '../../engine/component-event'
import { enumWithDefault, formFieldAttributes, margins } from '../parts/attribute-groups'
import { AmountInputValidator, EmailInputValidator, TextInputValidator } from './input-validators'

export const PayInputTextType = enumeration('PayInputTextType', ['number', 'text'])

export class TextInputComponentAttributes extends record('TextInputComponentAttributes', {
  hint: string.default(''),
  input_text_type: enumWithDefault(PayInputTextType, 'text'),
  text_input_validator: nested(TextInputValidator).optional(),
  text_style: string.optional(),
}) {}

export class AmountInputComponentAttributes extends record('AmountInputComponentAttributes', {
  default_input_text: string.default(''),
  text_align: string.default('start'),
  amount_input_validator: nested(AmountInputValidator).optional(),
  default_value: number.default(0),
  label_text_style: string.default('headline1'),
  amount_text_style: string.default('headline1'),
  hint: string.default(''),
  type: string.default('inputAmount'),
  floating_label_color: string.default('inkStandard'),
}) {}

export class EmailInputComponentAttributes extends record('EmailInputComponentAttributes', {
  hint: string.default(''),
  default_value: string.default(''),
  email_input_validator: nested(EmailInputValidator).optional(),
}) {}

export const TextAmountInputComponentSubtype = enumeration('TextAmountInputComponentSubtype', [
  'text',
  'amount',
  'email',
  'number',
])
export type TextAmountInputComponentSubtype = EnumMember<typeof TextAmountInputComponentSubtype>

/** Which of these attributes are used depends on `sub_type`. */
export class TextAmountInputComponentAttributes extends record('TextAmountInputComponentAttributes', {
  ...formFieldAttributes,
  is_required: boolean.default(true),
  sub_type: enumWithDefault(TextAmountInputComponentSubtype, 'text'),
  text: string.default(''),
  text_attributes: nested(TextInputComponentAttributes).optional(),
  amount_attributes: nested(AmountInputComponentAttributes).optional(),
  email_attributes: nested(EmailInputComponentAttributes).optional(),
  ...margins(number.default(0)),
}) {}

export class TextAmountInputComponent extends componentRecord('TextAmountInputComponent', {
  attributes: nested(TextAmountInputComponentAttributes),
  events,
}) {}
