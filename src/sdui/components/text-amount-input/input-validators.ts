import { integer, real, record, text } from '../../../records'

export class TextInputValidator extends record('TextInputValidator', {
  max_length: integer.or(100),
  min_length: integer.or(1),
  regex: text.or(''),
  error_message: text.or(''),
}) {}

/** Each message is shown when the amount breaks its rule. */
export class AmountInputValidator extends record('AmountInputValidator', {
  max_error_message: text.or(''),
  min_error_message: text.or(''),
  multiple_error_message: text.or(''),
  max_amount: real.or(10),
  min_amount: real.or(1),
  multiple_amount: real.or(0),
}) {}

export class EmailInputValidator extends record('EmailInputValidator', {
  max_length: integer.or(100),
  error_message: text.or(''),
  regex: text.or(''),
}) {}
