import type { Currency } from '../../host-bridge/country'
import type { Edit, EditedText } from '../fields/formatted-input'
import { currencyPrefix, groupThousands } from './amount-formatter'
import { normalizeAmountText } from './parse-amount'

/** Formats the text of an amount field after an edit, and keeps the caret between the same digits. Undoes invalid edits. */
export function AmountInputFormatter(currency: Currency, previousText: string, edit: Edit): EditedText {
  const edited = { ...edit, text: convertSeparators(edit, currency) }
  const digitsBeforeCaret = digitsOf(edited.text.slice(0, edited.caret), currency)
  const digitsAfterCaret = digitsOf(edited.text.slice(edited.caret), currency)
  const digits = digitsBeforeCaret + digitsAfterCaret
  if (digits === '') return { text: '', caret: 0 }

  const amount = digits.startsWith('.') ? `0${digits}` : digits
  const isDeletion = edited.text.length < previousText.length
  if (!isAmount(amount, currency) || (isZeroWithCents(amount) && !isDeletion)) {
    const lengthAfterCaret = edited.text.length - edited.caret
    return { text: previousText, caret: Math.max(0, previousText.length - lengthAfterCaret) }
  }

  // Format the digits as text, because a JavaScript number can't hold 21 digits.
  const [whole = '', fraction] = amount.split('.')
  const prefix = (edited.text.includes('-') ? '-' : '') + currencyPrefix(currency)
  const grouped = groupThousands(whole.replace(/^0+(?=\d)/, ''), currency)
  const text = prefix + grouped + (fraction === undefined ? '' : currency.decimalSeparator + fraction)
  return { text, caret: Math.max(prefix.length, caretPosition(digitsAfterCaret.length, text, currency)) }
}

/** Converts a pasted amount to the separators of the currency, for example "1.234,50" to "1,234.50". */
function convertSeparators(
  { text, caret, pasteStart = caret }: Edit,
  { thousandsSeparator, decimalSeparator }: Currency,
) {
  const index = text.search(/[.,]\d{0,2}\s*$/)
  if (index < pasteStart || index >= caret) return text
  const whole = text.slice(pasteStart, index).replace(/[.,]/g, thousandsSeparator)
  return text.slice(0, pasteStart) + whole + decimalSeparator + text.slice(index + 1)
}

/** Returns the digits and the decimal point of a formatted amount. */
const digitsOf = (text: string, currency: Currency) =>
  normalizeAmountText(text, currency)
    .replaceAll('-', '')
    .replace(new RegExp(`^[${currency.symbol}]+`), '')

const isAmount = (amount: string, { maxFractionDigits }: Currency) =>
  /^\d+(\.\d*)?$/.test(amount) &&
  amount.replace('.', '').length <= 21 &&
  (maxFractionDigits > 0 ? (amount.split('.')[1] ?? '').length <= maxFractionDigits : !amount.includes('.'))

/** True for "0.00", which the field shows after the user has deleted the 5 in "5.00". */
const isZeroWithCents = (amount: string) => /^0+\.00$/.test(amount)

/** Returns the caret position with `count` characters after it, not counting thousands separators. */
function caretPosition(count: number, text: string, { thousandsSeparator }: Currency) {
  let caret = text.length
  for (let remaining = count; remaining > 0 && caret > 0; caret--)
    if (text[caret - 1] !== thousandsSeparator) remaining--
  return text[caret - 1] === thousandsSeparator ? caret - 1 : caret
}
