import type { Currency } from '../../host-bridge/country'
import type { Edit, EditedText } from '../fields/formatted-input'
import { currencyPrefix, groupThousands } from './amount-formatter'
import { findNumber, type SplitNumber, splitNumber } from './parse-amount'

/** Formats the text of an amount field after an edit, and keeps the caret between the same digits. Undoes invalid edits. */
export function AmountInputFormatter(currency: Currency, edit: Edit): EditedText {
  const { text, caret, start, previous, composed } = edit
  const inserted = text.slice(start, caret)
  const number = findNumber(inserted)
  const before = digitsOf(text.slice(0, start), currency) + number
  const after = digitsAfterCaret(edit, before, currency)

  // Prefer the separators that the user has typed, because "1.25" can become "1.250" although the field shows "$1,25".
  const continued = after === '' ? continueTypedText(edit, number, currency) : ''
  const typed = continued && splitNumber(continued, currency) ? continued : before + after
  const amount = splitNumber(typed, currency)
  const isIgnored = inserted !== '' && inserted !== '-' && number === ''
  if (!amount || isIgnored || isTooLong(amount) || (inserted !== '' && isZeroWithCents(amount))) {
    if (composed) return composed
    const lengthAfterCaret = text.length - caret
    return { ...previous, caret: Math.max(0, previous.text.length - lengthAfterCaret) }
  }
  if (typed === '') return { text: '', caret: 0 }

  // Format the digits as text, because a JavaScript number can't hold 21 digits.
  const { whole, fraction } = amount
  const prefix = (isNegative(edit, currency) ? '-' : '') + currencyPrefix(currency)
  const hasFraction = fraction !== undefined && currency.maxFractionDigits > 0
  const formatted =
    prefix + groupThousands(whole || '0', currency) + (hasFraction ? currency.decimalSeparator + fraction : '')
  // If there is nothing to delete before the caret, Backspace deletes from the end. So the user can empty the field by holding the key.
  if (before === '' && after !== '' && text.length < previous.text.length && formatted === previous.text) {
    const rest = formatted.slice(0, -1)
    return AmountInputFormatter(currency, { text: rest, caret: rest.length, start: rest.length, previous })
  }
  const firstPosition = prefix.length + (Number(whole) === 0 ? 1 : 0) // the user continues after a zero
  return {
    text: formatted,
    caret: Math.max(firstPosition, caretPosition(after.length, formatted, currency)),
    typed: /[.,]\d{0,2}$/.test(typed) ? typed : undefined,
  }
}

/** Returns the digits and the decimal separator of a formatted amount. */
const digitsOf = (text: string, { thousandsSeparator }: Currency) =>
  text.replaceAll(thousandsSeparator, '').replace(/[^\d.,]/g, '')

/** Returns the digits after the caret. Decimals remain decimals if the user has deleted their separator. */
function digitsAfterCaret({ text, caret, previous }: Edit, before: string, currency: Currency) {
  const after = digitsOf(text.slice(caret), currency)
  const previousDigits = digitsOf(previous.text, currency)
  const [whole, fraction = ''] = previousDigits.split(currency.decimalSeparator)
  if (after !== '' && after.length <= fraction.length && !/[.,]/.test(before)) return currency.decimalSeparator + after
  return whole === '0' && after === previousDigits ? after.slice(1) : after // new digits replace a zero
}

/** Returns the number as typed, if the user continues at the end or deletes the last character. Otherwise, returns an empty text. */
function continueTypedText({ text, start, previous }: Edit, number: string, { maxFractionDigits }: Currency) {
  const before = text.slice(0, start)
  const deletedCount = previous.text.length - before.length
  const maxDeletedCount = maxFractionDigits > 0 ? 1 : 0 // without decimals, the field doesn't show the last typed character
  if (previous.typed === undefined || deletedCount > maxDeletedCount || !previous.text.startsWith(before)) return ''
  return previous.typed.slice(0, previous.typed.length - deletedCount) + number
}

const isTooLong = ({ whole, fraction = '' }: SplitNumber) => whole.length + fraction.length > 21

/** True for "0.00", which the field only shows after the user has deleted the 5 in "5.00". */
const isZeroWithCents = ({ whole, fraction }: SplitNumber) => Number(whole) === 0 && fraction === '00'

/** In a pasted text, a minus must be directly before the amount. */
const isNegative = ({ text, start, caret }: Edit, currency: Currency) =>
  text.slice(0, start).includes('-') ||
  text.slice(caret).includes('-') ||
  /^-$|-[.,]?\d/.test(text.slice(start, caret).replace(currencyPrefix(currency), ''))

/** Returns the caret position with `count` characters after it, not counting thousands separators. */
function caretPosition(count: number, text: string, { thousandsSeparator }: Currency) {
  let caret = text.length
  for (let remaining = count; remaining > 0 && caret > 0; caret--)
    if (text[caret - 1] !== thousandsSeparator) remaining--
  return text[caret - 1] === thousandsSeparator ? caret - 1 : caret
}
