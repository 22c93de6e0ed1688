import { boolean, number, record, string } from '../../records'
import { isMultipleOf, roundFloat } from '../money/round-float'

/** Validates an amount that the user types. */
export class AmountInputRule extends record('AmountInputRule', {
  minimum: number,
  maximum: number,
  stepError: string.optional(),
  rangeError: string.optional(),
  /** Valid amounts are multiples of this number. */
  step: number.optional(),
  /** Shows an on-screen keyboard with a decimal separator. */
  decimalKeyboard: boolean,
}) {
  isInRange(amount: number) {
    const exact = roundFloat(amount)
    return exact >= roundFloat(this.minimum) && exact <= roundFloat(this.maximum)
  }

  isMultiple(amount: number) {
    return isMultipleOf(this.step ?? 0, amount)
  }

  isValid(amount: number) {
    return this.isInRange(amount) && this.isMultiple(amount)
  }

  getError(amount: number) {
    if (!this.isInRange(amount)) return this.rangeError
    return this.isMultiple(amount) ? undefined : this.stepError
  }
}
