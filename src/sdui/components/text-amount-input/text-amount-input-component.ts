import { enumeration, flag, type MemberOf, nested, real, record, text } from '../../../records'
import { events } from '../../events/component-event'
import { formField, margins, memberOr } from '../attribute-groups'
import { componentRecord } from '../component'
import { AmountInputValidator, EmailInputValidator, TextInputValidator } from './input-validators'

export const PayInputTextType = enumeration('PayInputTextType', ['number', 'text'])

export class TextInputComponentAttributes extends record('TextInputComponentAttributes', {
  hint: text.or(''),
  input_text_type: memberOr(PayInputTextType, 'text'),
  text_input_validator: nested(TextInputValidator).optional(),
  text_style: text.optional(),
}) {}

export class AmountInputComponentAttributes extends record('AmountInputComponentAttributes', {
  default_input_text: text.or(''),
  text_align: text.or('start'),
  amount_input_validator: nested(AmountInputValidator).optional(),
  default_value: real.or(0),
  label_text_style: text.or('headline1'),
  amount_text_style: text.or('headline1'),
  hint: text.or(''),
  type: text.or('inputAmount'),
  floating_label_color: text.or('inkStandard'),
}) {}

export class EmailInputComponentAttributes extends record('EmailInputComponentAttributes', {
  hint: text.or(''),
  default_value: text.or(''),
  email_input_validator: nested(EmailInputValidator).optional(),
}) {}

export const TextAmountInputComponentSubtype = enumeration('TextAmountInputComponentSubtype', [
  'text',
  'amount',
  'email',
  'number',
])
export type TextAmountInputComponentSubtype = MemberOf<typeof TextAmountInputComponentSubtype>

/** An input may carry the attributes of several subtypes; `sub_type` alone says which it is. */
export class TextAmountInputComponentAttributes extends record('TextAmountInputComponentAttributes', {
  ...formField,
  is_required: flag.or(true),
  sub_type: memberOr(TextAmountInputComponentSubtype, 'text'),
  text: text.or(''),
  text_attributes: nested(TextInputComponentAttributes).optional(),
  amount_attributes: nested(AmountInputComponentAttributes).optional(),
  email_attributes: nested(EmailInputComponentAttributes).optional(),
  ...margins(real.or(0)),
}) {}

export class TextAmountInputComponent extends componentRecord('TextAmountInputComponent', {
  attributes: nested(TextAmountInputComponentAttributes),
  events,
}) {}
