import { integer, number, record, string } from '../../../records'

export class TextInputValidator extends record('TextInputValidator', {
  max_length: integer.default(100),
  min_length: integer.default(1),
  regex: string.default(''),
  error_message: string.default(''),
}) {}

/** The limits for an amount. Each limit has its own error message. */
export class AmountInputValidator extends record('AmountInputValidator', {
  max_error_message: string.default(''),
  min_error_message: string.default(''),
  multiple_error_message: string.default(''),
  max_amount: number.default(10),
  min_amount: number.default(1),
  multiple_amount: number.default(0),
}) {}

export class EmailInputValidator extends record('EmailInputValidator', {
  max_length: integer.default(100),
  error_message: string.default(''),
  regex: string.default(''),
}) {}
