import type { Currency } from '../../host-bridge/country'
import type { Edit, EditedText } from '../fields/formatted-input'
import { groupThousands, writtenSymbol } from './amount-formatter'
import { normalizeAmountText } from './parse-amount'

/**
 * What an amount field shows after an edit: the text as money of the currency, with the caret between the same digits.
 * An edit that would make no amount leaves the shown text as it was. The digits stay text: a number would lose some.
 */
export function AmountInputFormatter(currency: Currency, shown: string, edit: Edit): EditedText {
  const edited = { ...edit, text: inOwnMarks(edit, currency) }
  const before = digitsOf(edited.text.slice(0, edited.caret), currency)
  const after = digitsOf(edited.text.slice(edited.caret), currency)
  const typed = before + after
  if (typed === '') return { text: '', caret: 0 }

  const amount = typed.startsWith('.') ? `0${typed}` : typed
  const deleting = edited.text.length < shown.length
  if (!isAmount(amount, currency) || (isZeroWithCents(amount) && !deleting)) {
    const behindCaret = edited.text.length - edited.caret
    return { text: shown, caret: Math.max(0, shown.length - behindCaret) }
  }

  const [whole = '', fraction] = amount.split('.')
  const lead = (edited.text.includes('-') ? '-' : '') + writtenSymbol(currency)
  const grouped = groupThousands(whole.replace(/^0+(?=\d)/, ''), currency)
  const text = lead + grouped + (fraction === undefined ? '' : currency.decimalSeparator + fraction)
  return { text, caret: Math.max(lead.length, caretBefore(after.length, text, currency)) }
}

/**
 * Money from elsewhere may have other marks than the field's own, which keep their meaning. One with fewer than three digits
 * behind it, at the end, can't be grouping, whatever it is in this currency.
 */
function inOwnMarks({ text, caret, pastedFrom = caret }: Edit, { thousandsSeparator, decimalSeparator }: Currency) {
  const place = text.search(/[.,]\d{0,2}\s*$/)
  if (place < pastedFrom || place >= caret) return text
  const whole = text.slice(pastedFrom, place).replace(/[.,]/g, thousandsSeparator)
  return text.slice(0, pastedFrom) + whole + decimalSeparator + text.slice(place + 1)
}

/** Digits and a point. A caret inside the symbol leaves a piece of it on each side: "US7" and "$ 1,234". */
const digitsOf = (part: string, currency: Currency) =>
  normalizeAmountText(part, currency)
    .replaceAll('-', '')
    .replace(new RegExp(`^[${currency.symbol}]+`), '')

const isAmount = (amount: string, { maxFractionDigits }: Currency) =>
  /^\d+(\.\d*)?$/.test(amount) &&
  amount.replace('.', '').length <= 21 &&
  (maxFractionDigits > 0 ? (amount.split('.')[1] ?? '').length <= maxFractionDigits : !amount.includes('.'))

const isZeroWithCents = (amount: string) => /^0+\.00$/.test(amount)

/** The place in a money text that has this many digits and marks behind it, grouping not counted. */
function caretBefore(count: number, text: string, { thousandsSeparator }: Currency) {
  let caret = text.length
  for (let left = count; left > 0 && caret > 0; caret--) if (text[caret - 1] !== thousandsSeparator) left--
  return text[caret - 1] === thousandsSeparator ? caret - 1 : caret
}
